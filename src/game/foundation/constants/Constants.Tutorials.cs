namespace Festoria;

// Names of the tutorials. Each is also the preference that holds 1 once the tutorial is over.
public static partial class Constants
{
    // The game itself
    public const string
        TUTORIAL_ZERO = "FirstTime",
        CUSTOMER_TIMER_INTRODUCE = "CustomerTimerTutorial",
        INSTA_SERVE_CLAIM_TUTORIAL = "ClaimZovevUroreTutorial",
        INSTA_SERVE_USE_TUTORIAL = "UseZovevUroreTutorial",
        DAILY_REWARD_TUTORIAL = "DailyRewardTutorial",
        GiftBoxTutorial = "GiftBoxTutorial",
        FOOD_BURN_TUTORIAL = "FoodBurnTutorial",
        FRY_TWO_PURI_TUTORIAL = "FryTwoPuriTutorial",
        UPGRADE_RAW_BREAD_TUTORIAL = "UpgradeRawBreadTutorial",
        UPGRADE_BREAD_PLATE_TUTORIAL = "UpgradePlateTutorial",
        TIMER_TARGET_TUTORIAL = "TimerTargetTutorial",
        NO_BURN_TUTORIAL = "NoBurnTutorial",
        NO_DUSTBIN_TUTORIAL = "NoDustbinTutorial",
        NO_CUSTOMER_LEFT_TUTORIAL = "NoCustomerLeftTutorial",
        UPGRADE_FRYER_TUTORIAL = "UpgradeFryerTutorial",
        LIKE_TUTORIAL = "LikeTutorial",
        UPGRADE_ATOLE_GLASS_TUTORIAL = "UpgradeAtoleGlassTutorial",
        COMBO_TUTORIAL = "ComboTutorial",
        AD_TUTORIAL = "AdPushTutorial",
        AD_WATCH_TUTORIAL = "AdWatchTutorial",
        KEY_TUTORIAL = "KeyExplainationTutorial",
        LOLIPOP_TUTORIAL = "LolipopTutorial",
        ANGRY_CUSTOMER_TUTORIAL = "AngryCustomerTutorial",
        DOUBLE_COIN_BOOSTER = "BoosterDoubleCoins",
        BURN_PROOF_BOOSTER = "BoosterBurnProof",
        INSTANT_COOK_BOOSTER = "BoosterInstantCook",
        TUTORIAL_ELEVEN = "TutorialEleven",
        TUTORIAL_EIGHT = "TutorialEight",
        TUTORIAL_TEN = "TutorialTen",
        UI_LOLIPOP_TUTORIAL = "UILolipopTutorial",
        HAPPINESS_TUTORIAL = "HappinessTutorial";

    // Mexico
    public const string
        PLAIN_BREAD_TOTORIAL = "PlainBreadTutorial",
        BREAD_GREEN_TUTORIAL = "BreadGreenTutorial",
        ONION_RECIPE_TUTORIAL = "OnionRecipeTutorial",
        BREAD_BLACK_TUTORIAL = "BreadBlackTutorial",
        CORN_RECIPE_TUTORIAL = "CornRecipeTutorial",
        SOUP_MEATBALL_TUTORIAL = "SoupMeatBallTutorial",
        SOUP_MEATBALL_RICE_TUTORIAL = "SoupMeatBallRiceTutorial",
        SOUP_MEATBALL_RICE_VEGETABLE_TUTORIAL = "SoupMeatBallRiceVegetableTutorial",
        CHILIE_TUTORIAL = "NachosTutorial",
        CHILIE_NOGADA_TUTORIAL = "NachosGreenChutneyTutorial",
        CHILIE_POMEGRANATE_TUTORIAL = "NachosYellowChutneyTutorial",
        PLAIN_TACOS_TUTORIAL = "PlainTacosTutorial",
        PLAIN_TACOS_VEGETABLE_TUTORIAL = "PlainTacosVegetableTutorial",
        PLAIN_TACOS_VEGETABLE_CHUTNEY_TUTORIAL = "PlainTacosVegetableChutneyTutorial",
        FLAN_STRAWBERRY_TUTORIAL = "FlanStrawberryTutorial",
        FLAN_TUTORIAL = "FlanTutorial",
        EMPANDAS_RED_TUTORIAL = "EmpandasRedTutorial",
        EMPANDAS_TUTORIAL = "EmpandasTutorial",
        ENCHILADAS_TUTORIAL = "EnchiladasTutorial",
        ENCHILADAS_MOLE_TUTORIAL = "EnchiladasMoleTutorial",
        ENCHILADAS_MOLE_RICE_TUTORIAL = "EnchiladasMoleRiceTutorial",
        ENCHILADAS_MOLE_BEANS_TUTORIAL = "EnchiladasMoleBeansTutorial",
        LUNCH_SOUP_RADISH_TUTORIAL = "LunchSoupRadishTutorial",
        LUNCH_SOUP_TUTORIAL = "LunchSoupTutorial",
        LUNCH_SOUP_RADISH_AVACODA_TUTORIAL = "LunchSoupRadishAvacodaTutorial",
        LUNCH_SOUP_RADISH_NACHOS_TUTORIAL = "LunchSoupRadishNachosTutorial";

    // Italy
    public const string
        PLAIN_CROISSANT_TOTORIAL = "PlainCroissantTutorial",
        PLAIN_CROISSANT_CHOCOLATE_TOTORIAL = "CroissantChocolateTutorial",
        PLAIN_CROISSANT_CHOCOLATE_BERRY_TOTORIAL = "CroissantChocolateBerryTutorial",
        PIE_GEL_TUTORIAL = "PieGelTutorial",
        PIE_GEL_BERRY_TUTORIAL = "PieGelBerryTutorial",
        PIE_GEL_BLUEBERRY_TUTORIAL = "PieGelBlueBerryTutorial",
        CELEMARI_RED_TUTORIAL = "CelemariRedTutorial",
        CELEMARI_RED_LEMON_TUTORIAL = "CelemariRedLemonTutorial",
        PLAIN_SPAGHETTI_TUTORIAL = "PlainSpaghettiTutorial",
        SPAGHETTI_RED_TUTORIAL = "SpaghettiRedTutorial",
        SPAGHETTI_RED_CORRIANDER_TUTORIAL = "SpaghettiRedCorrianderTutorial",
        CAKE_Chocolate_TUTORIAL = "CakeChocolateTutorial",
        CAKE_BERRY_CHOCOLATE_TUTORIAL = "CakeBerryChocolateTutorial",
        CAKE_CHOCOLATE_CREAM_TUTORIAL = "CakeChocolateCreamTutorial",
        WAFFLE_CREAM_VANILA_TUTORIAL = "WaffleCreamTutorial",
        WAFFLE_CREAM_CHOCOLATE_TUTORIAL = "WaffleCreamChocoTutorial",
        DINNERSOUP_VEGETABLE_TUTORIAL = "DinnerSoupVegetableTutorial",
        DINNERSOUP_PASTA_TUTORIAL = "DinnerSoupPastaTutorial",
        DINNERSOUP_CORRIANDER_TUTORIAL = "DinnerSoupCorrianderTutorial",
        PIZZA_SAUCE_TUTORIAL = "PizzaSauceTutorial",
        PIZZA_SAUCE_MEAT_TUTORIAL = "PizzaSauceMeatTutorial",
        PIZZA_SAUCE_OLIVE_TUTORIAL = "PizzaSauceOliveTutorial",
        PIZZA_SAUCE_CHEESE_TUTORIAL = "PizzaSauceCheeseTutorial",
        PIZZA_SAUCE_LEAF_TUTORIAL = "PizzaSauceLeafTutorial";

    // China
    public const string
        DINNERSOUP_GREENONION_TUTORIAL = "ChineseSoupGreenOnionTutorial",
        DINNERSOUP_MUSHROOM_TUTORIAL = "ChineseSoupMushroomTutorial",
        DINNERSOUP_CHINESE_CORRIANDER_TUTORIAL = "ChineseSoupCorrianderTutorial",
        PEKING_DUCK_TUTORIAL = "PekingDuckTutorial",
        PEKING_DUCK_PANCAKE_TUTORIAL = "PekingDuckPancakeTutorial",
        PEKING_DUCK_ZUCCHINI_TUTORIAL = "PekingDuckZucchiniTutorial",
        PEKING_DUCK_SOY_TUTORIAL = "PekingDuckSoyTutorialTutorial",
        SESAME_CHICKEM_TUTORIAL = "SesameChickenTutorial",
        SESAME_CHICKEM_BROCCOLI_TUTORIAL = "SesameChickenBroccoliTutorial",
        SESAME_CHICKEM_BROCCOLI_RICE_TUTORIAL = "SesameChickenRiceTutorial",
        DUCK_CHUTNEY_TUTORIAL = "DuckChutneyTutorial",
        DUCK_SALAD_TUTORIAL = "DuckSaladTutorial",
        SPRINGROLL_RED_TUTORIAL = "SpringrollRedTutorial",
        SPRINGROLL_RED_LEAF_TUTORIAL = "SpringrollRedLeafTutorial",
        NOODLES_GREENONION_TUTORIAL = "NoodlesGreenOnionTutorial",
        NOODLES_EGG_TUTORIAL = "NoodlesEggTutorial",
        NOODLES_SHRIMP_TUTORIAL = "NoodlesShrimpTutorial",
        NOODLES_TUTORIAL = "NoodlesTutorial",
        NOODLES_BEEF_TUTORIAL = "NoodlesBeefTutorial",
        NOODLES_BEEF_CHILLI_TUTORIAL = "NoodlesBeefChilliOilTutorial",
        RANGOON_CHUTNEY_TUTORIAL = "RangoonChutneyTutorial",
        RANGOON_TUTORIAL = "RangoonTutorial",
        PLAIN_DUMPLING_TUTORIAL = "PlainDumplingTutorial",
        DUMPLING_SOYA_SAUCE_TUTORIAL = "DumplingSoyaSauceTutorial",
        TEA_EGGS_TUTORIAL = "TeaEggsTutorial",
        HOTDOG_TUTORIAL = "HotDogTutorial",
        HOKKEIN_ZONGZI_TUTORIAL = "HokkeinzongziTutorial",
        HOKKEINZONGZIA_SAUCE_TUTORIAL = "HokkeinzongziaSauceTutorial",
        CLAY_POT_RICE = "ClayPotRiceTutorial",
        CLAY_POT_RICE_EGG = "ClayPotRiceEggTutorial",
        CLAY_POT_RICE_EGG_PORK = "ClayPotRiceEggPorkTutorial",
        CLAY_POT_RICE_BROCCOLI = "ClayPotRiceEggBroccoliTutorial",
        DUMPLING_RED_TUTORIAL = "DumplingRedTutorial",
        DUMPLING_BROWN_TUTORIAL = "DumplingBrownTutorial",
        SHRIMP_TUTORIAL = "ShrimpTutorial",
        SHRIMP_GREEN_TUTORIAL = "ShrimpGreenTutorial",
        SHRIMP_GREEN_LEMON_TUTORIAL = "ShrimpGreenLemonTutorial";

    // India
    public const string
        IDLI_TUTORIAL = "idliTutorial",
        IDLI_SAMBAR_TUTORIAL = "idliSambarTutorial",
        IDLI_COCONUT_TUTORIAL = "idliCoconutTutorial",
        IDLI_GARLIC_TUTORIAL = "idliGarlicChutneyTutorial",
        PARATHA_TUTORIAL = "ParathaTutorial",
        PARATHA_CURD_TUTORIAL = "ParathaCurdTutorial",
        PARATHA_PICKLE_TUTORIAL = "ParathaPickleTutorial",
        PARATHA_CHILLI_TUTORIAL = "ParathaChilliTutorial",
        SAMOSA_TUTORIAL = "SamosaTutorial",
        SAMOSA_CHUTNEY_TUTORIAL = "SamosaChutneyTutorial",
        CHAPATI_TUTORIAL = "ChapatiTutorial",
        CHAPATI_SABJI_TUTORIAL = "ChapatiSabjiTutorial",
        RICE_TUTORIAL = "RiceTutorial",
        RICE_DAAL_TUTORIAL = "RiceDaalTutorial",
        RICE_ONION_TUTORIAL = "RiceOnionTutorial",
        RICE_PAPAD_TUTORIAL = "RicePapadTutorial",
        JALEBI_TUTORIAL = "JalebiTutorial",
        PAVBHAJI_TUTORIAL = "PavBhajiTutorial",
        PAVBHAJI_ONION_TUTORIAL = "PavBhajiOnionTutorial",
        TANDOORI_CHICKEN_TUTORIAL = "ChickenTutorial",
        TANDOORI_CHICKEN_GREEN_TUTORIAL = "ChickenGreenTutorial",
        TANDOORI_CHICKEN_LEMON_TUTORIAL = "ChickenLemonTutorial",
        GULABJAMUN_TUTORIAL = "GulabJamunTutorial";

    // Japan
    public const string
        SHRIMPJPAPAN_TUTORIAL = "ShrimpJapanTutorial",
        SUSHI_RICE_TUTORIAL = "SushiRiceTutorial",
        SUSHI_SOYA_TUTORIAL = "SushiSoyaTutorial",
        OGURATOAST_TUTORIAL = "OguraToastTutorial",
        OGURABLACKBEANS_TUTORIAL = "OguraBlackBeansTutorial",
        OGURACREAM_TUTORIAL = "OguraCreamTutorial",
        RICETEKKADON_TUTORIAL = "RiceTekkadonTutorial",
        RICETEKKADON_FISH_TUTORIAL = "RiceTekkadonFishTutorial",
        RICETEKKADON_ONION_TUTORIAL = "RiceTekkadonOnionTutorial",
        RICETEKKADON_SAUCE_TUTORIAL = "RiceTekkadonSauceTutorial",
        TEMPURA_TUTORIAL = "TempuraTutorial",
        TEMPURA_SOYSAUCE_TUTORIAL = "TempuraSoySauceTutorial",
        TEMPURA_MINT_TUTORIAL = "TempuraMintTutorial",
        GRILLEDSALMON_TUTORIAL = "GrilledSalmonTutorial",
        GRILLEDSALMON_RICE_TUTORIAL = "GrilledSalmonRiceTutorial",
        GRILLEDSALMON_LETTUSE_TUTORIAL = "GrilledSalmonLettuseTutorial",
        TAIYAKI_TUTORIAL = "TaiyakiTutorial",
        TONKATSU_TUTORIAL = "TonkatsuTutorial",
        TONKATSU_CABBAGE_TUTORIAL = "TonkatsuCabbageTutorial",
        TONKATSU_SOY_TUTORIAL = "TonkatsuSoyTutorial",
        JAPAN_NOODLES_TUTORIAL = "RawRamenNoodlesTutorial",
        JAPAN_NOODLES_EGG_TUTORIAL = "RawRamenNoodlesEggTutorial",
        JAPAN_NOODLES_PORK_TUTORIAL = "RawRamenNoodlesPorkTutorial",
        JAPAN_NOODLES_BOKCHOY_TUTORIAL = "RawRamenNoodlesBokChoyTutorial",
        DANGO_TUTORIAL = "DangoTutorial";

    // America
    public const string
        PANCAKE_TUTORIAL = "PancakeTutorial",
        PANCAKECHOCO_TUTORIAL = "PancakeChocoTutorial",
        PANCAKECREAM_TUTORIAL = "PancakeCreamTutorial",
        PANCAKESTRAWBERRY_TUTORIAL = "PancakeStrawBerryTutorial",
        EGGWITHBREAD_TUTORIAL = "EggWithBreadTutorial",
        EGGWITHBACON_TUTORIAL = "EggWithBaconTutorial",
        PANCAKEBLUEBERRY_TUTORIAL = "PancakeBlueBerryTutorial",
        EGGWITHAVOCADO_TUTORIAL = "EggWithAvocadoTutorial",
        HOTDOGAMERICA_TUTORIAL = "HotDogAmericaTutorial",
        HOTDOGMUSTERDSAUCE_TUTORIAL = "HotDogMustardStepFive",
        ONIONRING_TUTORIAL = "OnionRingTutorial",
        BUFFALOWING_TUTORIAL = "BuffaloWingTutorial",
        HOTDOGFRIES_TUTORIAL = "HotDogFriesTutorial",
        BUFFALOWINGSOURCREAM_TUTORIAL = "BuffaloWingSourCreamTutorial",
        HOTDOGZUCHINI_TUTORIAL = "HotDogZuchiniTutorial",
        BUFALOWINGCELERY_TUTORIAL = "BuffaloWingCeleryTutorial",
        BUFFALOWING_LEMON_TUTORIAL = "BuffaloWingLemonTutorial",
        STEAK_TUTORIAL = "SteakTutorial",
        STEAKFRIEDPOTATO_TUTORIAL = "SteakFriedPotatoTutorial",
        APPLEPIE_TUTORIAL = "ApplePieTutorial",
        SHRIMPGUMBO_TUTORIAL = "ShrimpGumboTutorial",
        SHRIMPGUMBORICE_TUTORIAL = "ShrimpGumboRiceTutorial",
        SHRIMPGUMBORICEONION_TUTORIAL = "ShrimpGumboRiceOnionTutorial",
        STEAKFRENCHBEANS_TUTORIAL = "SteakFrenchBeansTutorial",
        STEAKGARLICBUTTER_TUTORIAL = "SteakGarlicButterTutorial";

    // Russia
    public const string
        BEETSOUP_TUTORIAL = "BeetSoupTutorial",
        PELMENI_TUTORIAL = "PelmeniTutorial",
        PANCAKE_BLINI = "PancakeBliniTutorial",
        CREAM_CHOCOLATE = "CreamChocolateTutorial",
        SANDWICH_TUTORIAL = "SandwichTutorial",
        SANDWICHMEAT_TUTORIAL = "SandwichMeatTutorial",
        SYRNIKI_TUTORIAL = "SyrnikiTutorial",
        SANDWICHBUTTER_TUTORIAL = "SandwichButterTutorial",
        PIROZHKI_TUTORIAL = "PirozhkiTutorial",
        GOLUBSTY_TUTORIAL = "GolubstyTutorial",
        BORSCHTTUTORIAL = "BorschtTutorial",
        SHASHLIKVEGTUTORIAL = "ShashlikVegTutorial",
        SHASHLIKTUTORIAL = "ShashlikTutorial",
        MOROZHENOETUTORIAL = "MorozhenoeTutorial";

    // Thailand
    public const string
        RAWMOOYANG_TUTORIAL = "RawMooYangTutorial",
        PADTHAI_TUTORIAL = "PadThaiTutorial",
        KHANOMBUANG_TUTORIAL = "KhanomBuangTutorial",
        PAPERROUS_TUTORIAL = "PaperRousTutorial",
        RICEMANGO_TUTORIAL = "RiceMangoTutorial",
        KHAOTOM_TUTORIAL = "KhaoTomTutorial",
        MANGORICETUTORIAL = "MangoRiceTutorial",
        MANGORICEMANGOTUTORIAL = "MangoRiceMangoTutorial",
        PATHONGKOTUTORIAL = "PaThongKoTutorial",
        WATERMELONTUTORIAL = "WaterMelonTutorial",
        PINEAPPLEFRIEDRICETUTORIAL = "PineappleFriedRiceTutorial",
        THAILANDFISHTUTORIAL = "ThailandFishTutorial",
        TOMYUMSOUPTUTORIAL = "TomYumSoupTutorial",
        PADTHAINOODLESTUTORIAL = "PadThaiNoodlesTutorial",
        THAIBEEFSALADTUTORIAL = "ThaiBeefSaladTutorial",
        CRABCURRYTUTORIAL = "CrabCurryTutorial",
        STRAWBERRYROLLTUTORIAL = "StrawberryRollTutorial";

    // France
    public const string
        PAINPERDU_TUTORIAL = "PainPerduTutorial",
        CROISSANTFRANCE_TUTORIAL = "CroissantFranceTutorial",
        OEUFSCOCOTTE_TUTORIAL = "OeufsCocotteTutorial",
        QUICHELORRAINE_TUTORIAL = "QuicheLorraineTutorial",
        RATATOUILLE_TUTORIAL = "RatatouilleTutorial",
        CORQUEMADAME_TUTORIAL = "CorqueMadameTutorial",
        POMMESANNA_TUTORIAL = "PommesAnnaTutorial",
        ESCARGOT_TUTORIAL = "EscargotTutorial";

    // UK
    public const string
        BRITISHFULLBREAKFAST_TUTORIAL = "BritishFullBreakfastTutorial",
        PORRIDGE_TUTORIAL = "PorridgeTutorial",
        FISHCHIPS_TUTORIAL = "FishChipsTutorial",
        LAMB_TUTORIAl = "RoastLambTutorial",
        STEAKPIE_TUTORIAL = "SteakPieTutorial";

    // Brazil
    public const string
        TAPIOCACREPES_TUTORIAL = "TapiocaCrepesTutorial",
        CUSCUZ_TUTORIAL = "CuscuzTutorial",
        BRAZILIANBARBECUE_TUTORIAL = "BrazilianBarbecueTutorial",
        STEAKANDEGGS_TUTORIAL = "SteakandEggsTutorial",
        TUTUDEFEIJAO_TUTORIAL = "TutuDeFeijaoTutorial",
        MOQUECA_TUTORIAL = "MoquecaTutorial";

    // Greece
    public const string
        STRAPATSADA_TUTORIAL = "StrapatsadaTutorial",
        SPANAKOPITA_TUTORIAL = "SpanakopitaTutorial",
        KOULOURITHESSALONIKIS_TUTORIAL = "KoulouriThessalonikisTutorial",
        FASOLADA_TUTORIAL = "FasoladaTutorial",
        DOLMADES_TUTORIAL = "DolmadesTutorial",
        GEMISTA_TUTORIAL = "GemistaTutorial",
        MPRIZOLES_TUTORIAL = "MprizolesTutorial",
        PSARIPLAKI_TUTORIAL = "PsariPlakiTutorial";

    // South Africa
    public const string
        BRAAIBREAKFAST_TUTORIAL = "BraaiBreakfastTutorial",
        BOEREWORSSAUSAGE_TUTORIAL = "BoereworsSausageTutorial",
        SMOKEDFISH_TUTORIAL = "SmokedFishTutorial",
        BOEREWORSROLL_TUTORIAL = "BoereworsRollTutorial",
        POTJIEKOS_TUTORIAL = "PotjiekosTutorial",
        BUNNYCHOWROLL_TUTORIAL = "BunnyChowRollTutorial",
        BRAAIBARBECUE_TUTORIAL = "BraaiBarbecueTutorial",
        CAPEMALAYCURRY_TUTORIAL = "CapeMalayCurryTutorial",
        VETKOEKANDMINCE_TUTORIAL = "VetkoekandMinceTutorial";

    // Canada
    public const string
        BLUEBERRYGRUNT_TUTORIAL = "BlueberryGruntTutorial",
        FRIEDEGGSWITHTOAST_TUTORIAL = "FriedEggsWithToastTutorial",
        GLAZEDSALMON_TUTORIAL = "GlazedSalmonTutorial",
        SPLITPEASOUP_TUTORIAL = "SplitPeaSoupTutorial",
        MAPLEGLASEDHAM_TUTORIAL = "MapleGlasedHamTutorial",
        CHOWDER_TUTORIAL = "ChowderTutorial";

    // Egypt
    public const string
        FULMEDAMES_TUTORIAL = "FulMedamesTutorial",
        FALAFEL_TUTORIAL = "FalafelTutorial",
        SWEETTAHINI_TUTORIAL = "SweetTahiniTutorial",
        FISHSAYADIEH_TUTORIAL = "FishSayadiehTutorial",
        STUFFEDVEGETABLE_TUTORIAL = "StuffedVegetableTutorial",
        MOLOKHIA_TUTORIAL = "MolokhiaTutorial",
        MEAST_TUTORIAL = "MeastTutorial",
        SAMBOUSEK_TUTORIAL = "SambousekTutorial",
        MAHSHI_TUTORIAL = "MahshiTutorial";

    // Dishes of no single world
    public const string
        RAW_PANCAKE_TUTORIAL = "RawPancakeTutorial",
        PANCAKE_MAPLE_TUTORIAL = "PancakeMapleTutorial",
        RAW_PASTA_TUTORIAL = "RawPastaTutorial",
        PASTA_RED_SAUCE_TUTORIAL = "PastaRedSauceTutorial",
        PASTA_RED_PRAWN_TUTORIAL = "PastaRedPrawnsTutorial",
        CONEMAKER_TUTORIAL = "ConeMakerTutorial",
        PLAIN_FRIES_TUTORIAL = "PlainFriesTutorial",
        FRUITSALAD_TUTORIAL = "FruitSaladTutorial",
        TURKEY_SLICE_TUTORIAL = "TurkeySliceTutorial",
        DISH_TUTORIAL = "DishTutorial",
        VADAPAV_TUTORIAL = "VadaPavTutorial",
        THEPLA_KHAMAN_TUTORIAL = "TheplaKhamanTutorial",
        MODAK_TUTORIAL = "ModakTutorial",
        MILK_SHAKE_TUTORIAL = "MilkShakeTutorial",
        CANDY_TUTORIAL = "CandyTutorial",
        BIRIYANI_TUTORIAL = "BiryaniTutorial",
        MASALA_ALOO_TUTORIAL = "MaisurMasalaTutorial",
        FISH_TUTORIAL = "FishTutorial",
        BURGER_TUTORIAL = "BurgerTutorial",
        TURKEYTGTUTORIAL = "TurkeyTgTutorial",
        PIEGTUTORIAL = "PieTgTutorial";
}
