namespace Festoria;

/// <summary>The popups that open by themselves. The lower value shows first.</summary>
public enum PopupName
{
    None, lavaeventinfo, lavaeventjoin, updatepopup, giftbox, nointernetForfirebaseDatasaving, exclusiveoffer, onetimedeal, earlyAccessEvent, eventPopup,
    welcomereward, achievement, dailyreward, lavaeventlater, freegemspopup, harvestevent, noadpurchase, wordbuttonpopup, levelpopup, foodtruckrace, rateus, piggybank,
}
