namespace Festoria;

/// <summary>Sells invitations to whoever has too few for a guest of the collection.</summary>
public sealed class InvitationShop() : PackShop("Invitations", Showcase.Invitations)
{
    protected override Wallet Purse => new() { At = Design.Place(160, 114) };
    public static bool IsOpen => IAPManager.instance.On(Showcase.Invitations).Any();

    protected override void Enabled()
    {
        base.Enabled();
        EventManager.onCustomerTokenChanged += Leave;
    }

    protected override void Disabled()
    {
        base.Disabled();
        EventManager.onCustomerTokenChanged -= Leave;
    }

    /// <summary>He has some now. The guest for whom he came is waiting.</summary>
    private void Leave(int count) => HideView();
}
