using Festoria.Engine;

namespace Festoria;

/// <summary>Brings the player in a gift box what he has reached in an event and not taken while it was there.</summary>
public sealed class LeftPrizes : HubFeature
{
    private const string Owed = "prizes left in events";

    public override string Title => "Prizes you left";
    public override string Icon => "icon/gift";
    public override bool IsThere => false;
    public override bool MayGreet => true;
    public override PopupName? Greeting => Tracks.Any(static track => track.HasLeft) ? PopupName.giftbox : null;

    private static IEnumerable<RewardTrack> Tracks => HubFeatures.instance.All.OfType<TrackEvent>().SelectMany(static held => held.Tracks);

    public override BaseView MakeView()
    {
        var pack = RewardPack.Of([.. Tracks.Where(static track => track.HasLeft).SelectMany(static track => track.TakeLeft())]);
        RewardManager.instance.Owe(Owed, pack);
        return new RewaredView(pack, Title, static () => RewardManager.instance.Settle(Owed));
    }
}
