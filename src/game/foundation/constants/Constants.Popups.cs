namespace Festoria;

// Templates of the popups.
public static partial class Constants
{
    public const string
        settingViewPath = "Popups/Setting view",
        supportViewPath = "Popups/SupportView",
        notEnoughGemsPath = "Popups/Not-Enough-Energy-PopUp",
        discardPopup = "Popups/DiscardPopup";
}
