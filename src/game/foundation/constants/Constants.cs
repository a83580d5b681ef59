namespace Festoria;

/// <summary>Names and numbers that more than one part of the game has to agree on. Stored data and tables hold many of them, so the odd spellings stay.</summary>
public static partial class Constants
{
    // Prices in gems
    public const int
        OneExtraCustBoosterPriceInGems = 50,
        OneExtra30SecBoosterPriceInGems = 50,
        OneSecondChanceBoosterPriceInGems = 50,
        CreateTeamUseGems = 5;

    /// <summary>What a member of a team gets for a life that he gives.</summary>
    public const int HelpToRewaredCoin = 10;

    public const int
        COIN_TO_GEM_RATIO = 10,
        LeadarboadBtnOenAt = 30, // level
        NotificationPermision = 5, // level from which no reminders are planned any more
        SHOW_RATE_US_POPUP_AFTER = 10;

    /// <summary>Seconds within which a second tap makes a double tap.</summary>
    public const float DOUBLE_TAP_DURATION = .35f;

    public const string Foodevent = "TRUCK RACE";

    /// <summary>Where letters of the players go.</summary>
    public const string SUPPORT_MAIL = "support@festoria.example";

    // Pages that open in the browser
    public const string
        COMMUNITY_LINK = "https://festoria.example/community",
        SOCIAL_PAGE_LINK = "https://festoria.example/page",
        SHARE_LINK = "https://festoria.example/redirect?name=festoria",
        CROSS_PROMOTION_LINK_FESTORIA = "https://store.festoria.example/" + PACKAGE_NAME;
}
