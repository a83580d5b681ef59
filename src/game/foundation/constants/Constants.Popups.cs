namespace Festoria;

// Templates of the popups.
public static partial class Constants
{
    // Hub, settings, shop and daily gifts
    public const string
        settingViewPath = "Popups/Setting view",
        supportViewPath = "Popups/SupportView",
        notEnoughGemsPath = "Popups/Not-Enough-Energy-PopUp",
        discardPopup = "Popups/DiscardPopup";

    // Seasonal events
    public const string eventPopup = "Popups/EventsPopup/Event Popup";

    // Teams
    public const string
        errorMessagePopupPath = "Popups/ErrorMessagePopup",
        TeamInfoPopUp = "Popups/TeamPopups/TeamInfoPopUp",
        TeamLeaveNotice = "Popups/TeamPopups/TeamLeaveNotice",
        TeamMailBoxPopup = "Popups/TeamPopups/TeamMailBoxPopup";

    // Food-truck race
    public const string FoodTruckRaceEventInfo = "Popups/FoodTruckEvent/FoodTruckRaceEventInfo";
}
