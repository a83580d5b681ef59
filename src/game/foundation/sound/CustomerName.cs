namespace Festoria;

/// <summary>The characters that come as guests. Each has a voice of its own.</summary>
public enum CustomerName
{
    None,
    UKGirl,
    ChineseGirl,
    ThaiGirl,
    RedBoy,
    CatGirl,
    HuddeieGirl,
    BasketBallPlayer,
    FormalGirl,
    TeenBoy,
    OldMan,
    MagicGirl,
    Kid,
    OldWomen,
}
