namespace Festoria;

/// <summary>The popups that open by themselves. The lower value shows first.</summary>
public enum PopupName
{
    None, lavaeventinfo, lavaeventjoin, updatepopup, updatesucces, giftbox, nointernetForfirebaseDatasaving, exclusiveoffer, onetimedeal, earlyAccessEvent, eventPopup,
    welcomereward, achievement, videoreward, dailyreward, freegemspopup, harvestevent, piggybank, noadpurchase, comingsoon, findpanel, nojobavailable, wordbuttonpopup,
    levelpopup, settingview, leaderBoard, foodtruckrace, rateus,
}
