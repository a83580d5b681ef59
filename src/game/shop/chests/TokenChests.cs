using Festoria.Engine;

namespace Festoria;

/// <summary>The chests that tickets open. Their button comes with the first ticket that a guest leaves.</summary>
public sealed class TokenChests : HubFeature
{
    public override string Title => "Chests";
    public override string Icon => "icon/chest";
    public override bool IsThere => Array.Exists(Chest.All, static chest => chest.Tickets > 0);
    public override int News => Chest.All.Count(static chest => chest.IsFull);
    public override bool Keeps(Items reward) => Array.Exists(Chest.All, chest => chest.Ticket == reward);
    public override BaseView MakeView() => new TokenGiftView();
}
