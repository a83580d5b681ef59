namespace Festoria;

/// <summary>What a player can be given. Tables and saved games hold the numbers.</summary>
public enum Items
{
    COINS = 0,
    GEMS = 1,
    MEGIC_SERVE = 2, // dazzlers
    LOLIPOP = 3,
    INSTA_COOK_BOOSTER = 4,
    INSTA_SERVE_BOOSTER = 5,
    NO_FOOD_BURN_BUSTER = 6,
    AUTO_SERVE = 7,
    DOUBLE_COINS = 8,
    ADDMORE_TIME = 9,
    ADDMORE_CUSTOMER = 10,
    TIMER = 11, // minutes of endless lives
    SECOND_CHANCE = 12,
    INFINITE_BOOSTER = 13, // minutes in which all boosters are on
    EXTRA_LIFE = 14,
    CUSTOMERTOKEN = 19,
    COMMONTOKEN = 20,
    RARETOKEN = 21,
    EPICTOKEN = 22,
    LEGENDARYTOKEN = 23,
    NONE = 24,
    LIFE = 27,
    REMOVEADS = 28,
    UNDO = 29, // this and the next ones help with a puzzle
    SUGGEST = 30,
    SHUFFLE = 31,
}
