namespace Festoria;

// Templates of the popups.
public static partial class Constants
{
    // Hub, settings, shop and daily gifts
    public const string
        removeAdsPath = "Popups/RemoveAds-Popup",
        dailyVideoGemPath = "Popups/DailyVideoGem",
        ratuUsPath = "rateuspopup/RateUsPopup",
        settingViewPath = "Popups/Setting view",
        LanguageManagerPath = "Popups/LanguageManager",
        deleteDataPath = "Popups/Delete Data Popup",
        supportViewPath = "Popups/SupportView",
        noInternetNoticePath = "Facebook/NoInternetNotice",
        inGameShopPath = "Popups/In Game-Shop-Popup",
        notEnoghCoinPopUp = "Popups/NotEnoghCoinPopUp",
        videoGemsPath = "Popups/Video Gems Popup",
        notEnoughGemsPath = "Popups/Not-Enough-Energy-PopUp",
        fortuneWheelPath = "Popups/FortuneWheel",
        messageBoxPath = "Popups/MessageBox",
        happinessPanelPath = "Popups/DailyHappinessTask",
        googleLogoutPath = "Popups/GoogleLogoutNotice",
        DAILYREWARD_LOAD_PATH = "DailyReward/DailyRewardPanelNew",
        welcomePath = "Popups/WelcomeReward",
        purchaseFail = "Popups/PurchaseFailPopup",
        gameShare = "Popups/Share Popup",
        redeemCode = "Popups/Code Redem Popup",
        inGameCharacterTokenShopPath = "Popups/In GameCharacterShop",
        tokenGiftOpen = "Popups/TokentoGiftOpen",
        editAvatarOpen = "Popups/AvtarPopUp",
        harvestPopup = "Popups/Harvest Popup",
        discardPopup = "Popups/DiscardPopup",
        PiggyBankPopup = "Popups/Piggy Bank Popup",
        customerTrialPopUp = "Popups/CustomerTrial",
        foodInfoPopup = "Popups/FoodInfo/Food Info Popup",
        achievementPopup = "Popups/Achievement Popup",
        boosterunlockPopup = "Popups/Booster Unlock at",
        specialConstraintInfo = "Popups/Special Constraint Info",
        nointernetForFirebasedatasaving = "Popups/NointernetForFirebaseData",
        exclusiveOfferPopup = "Popups/ExclusiveOffer",
        oneTimeDealPopup = "Popups/OneTimeDeal";

    // Seasonal events
    public const string
        eventPopup = "Popups/EventsPopup/Event Popup",
        eventGiftboxPopup = "Popups/EventsPopup/Event Giftbox Popup",
        eventLevelPopup = "Popups/EventsPopup/Event Level Popup",
        eventLevelPopupThanksgiving = "Popups/EventsPopup/Event Level Popup Thanksgiving",
        eventLevelPopupChristmas = "Popups/EventsPopup/Event Level Popup Christmas",
        eventLevelPopupValentine = "Popups/EventsPopup/Event Level Popup Valentine",
        eventLevelPopupSaintPatrick = "Popups/EventsPopup/Event Level Popup Saint Patrick",
        eventLevelPopupEaster = "Popups/EventsPopup/Event Level Popup Easter",
        eventLevelPopupGameplay = "Popups/EventsPopup/Event Level Popup Gameplay",
        eventLevelPopupGameplayThanksgiving = "Popups/EventsPopup/Event Level Popup Thanksgiving Gameplay",
        eventLevelPopupGameplayChristmas = "Popups/EventsPopup/Event Level Popup Christmas Gameplay",
        eventLevelPopupGameplayValentine = "Popups/EventsPopup/Event Level Popup Valentine Gameplay",
        eventLevelPopupGamePlaySaintPatrick = "Popups/EventsPopup/Event Level Popup Saint Patrick  Gameplay", // two blanks
        eventLevelPopupGamePlayEaster = "Popups/EventsPopup/Event Level Popup Easter Gameplay",
        eventEarlyAccessView = "Popups/EventsPopup/Event Early Access",
        eventEarlyAccessViewThanksgiving = "Popups/EventsPopup/Event Early Access Thanks Giving",
        eventEarlyAccessViewChristmas = "Popups/EventsPopup/Event Early Access Christmas",
        eventEarlyAccessViewValentine = "Popups/EventsPopup/Event Early Access Valentine",
        eventEarlyAccessViewSaintPatrick = "Popups/EventsPopup/Event Early Access Saint Patrick",
        eventEarlyAccessEaster = "Popups/EventsPopup/Event Early Access Easter";

    // Mini-games
    public const string
        miniGamePopup = "Popups/Mini Game Popup";

    // Teams
    public const string
        teamPopUp = "Popups/TeamPopups/TeamPopup",
        leaderBoardPopupPath = "Popups/TeamPopups/LeaderBoardPopup",
        teamSerchPopup = "Popups/TeamPopups/TeamSerchPopup",
        myTeamPopUp = "Popups/TeamPopups/MyTeamPopup",
        teamDetailsPopUp = "Popups/TeamPopups/TeamDetailsPopUp",
        errorMessagePopupPath = "Popups/ErrorMessagePopup",
        normalMessagePopupPath = "Popups/TeamPopups/Message",
        teamBadgePopup = "Popups/TeamPopups/TeamBadgePopup",
        teamMemberOption = "Popups/TeamPopups/MyTeamOptionInfo",
        TeamInfoPopUp = "Popups/TeamPopups/TeamInfoPopUp",
        TeamLeaveNotice = "Popups/TeamPopups/TeamLeaveNotice",
        TeamEditPopup = "Popups/TeamPopups/EditTeamInfo",
        MuteTeamMemberChatPopup = "Popups/TeamPopups/MuteMemberPopup",
        teamCreatedSuccessPopup = "Popups/TeamPopups/TeamCreateSuccessfully",
        TeamMailBoxPopup = "Popups/TeamPopups/TeamMailBoxPopup",
        NotEnoughGemsPopup = "Popups/TeamPopups/NotEnoughGems";

    // Offer train
    public const string
        EndlessGift = "Popups/Endless Gift",
        EndlessGiftPremiumIap = "Popups/Endless Gift Iap Premium Pack",
        EndlessGiftBoxFree = "", // these two have no popup of their own
        EndlessGiftBoxIap = "";

    // Food-truck race
    public const string
        FoodtruckRaceEventStartpopup = "Popups/FoodTruckEvent/FoodTruckRaceEventStart",
        FoodtruckRaceEventRunningPopup = "Popups/FoodTruckEvent/FoodTruckRaceEventLive",
        FoodtruckRaceEventInfoPopup = "Popups/FoodTruckEvent/FoodruckInfo",
        FoodtruckRaceEventUserInfo = "Popups/FoodTruckEvent/Userinfo",
        FoodTruckRaceEventInfo = "Popups/FoodTruckEvent/FoodTruckRaceEventInfo";
}
