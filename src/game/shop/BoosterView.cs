using Festoria.Engine;

namespace Festoria;

/// <summary>The button of a booster: a tap chooses it for the level. It shows how many there are, or from which level on it can be had.</summary>
public sealed class BoosterView : Component
{
    private const float Width = 140;
    public static readonly string[] Pictures = ["booster/cook", "booster/double", "booster/proof", "booster/serve"];

    private readonly BoosterType boosterType;
    private readonly Button slot;
    private readonly Picture picture, tick;
    private readonly Badge count = new("blue");
    private readonly Node locked;

    public BoosterView(BoosterType booster)
    {
        (boosterType, Name, Size) = (booster, booster.ToString(), new(Width, Width));
        slot = Node.Add(new Button("slot/slot", OnBoosterClick, Width) { Name = booster.ToString() });
        picture = slot.Node.Add(new Picture(Pictures[(int)booster], 98) { At = new(0, 6) });
        tick = slot.Node.Add(new Picture("mark/tick", 54) { At = new(54, 56) });
        slot.Node.Add(count).At = new(54, -50);
        locked = slot.Node.Add(new Node("locked"));
        locked.Add(new Picture("icon/lock", 62) { At = new(0, 14) });
        locked.Add(Panels.Tag($"Level {BoostManager.OpenLevelOf(booster)}", 116)).At = new(0, -54);
    }

    public bool IsLocked { get; private set; }

    protected override void Enabled() => Load();

    /// <summary>Shows what holds now.</summary>
    public void Load()
    {
        var boosters = BoostManager.instance;
        IsLocked = BoostManager.IsBoosterLocked(BoostManager.OpenLevelOf(boosterType));
        var isOn = boosters.IsOn(boosterType);
        (locked.IsActive, tick.Node.IsActive) = (IsLocked && !isOn, isOn);
        slot.Sprite = isOn ? "slot/slot-on" : IsLocked ? "slot/slot-off" : "slot/slot";
        picture.Tint = Colour.White * (locked.IsActive ? .3f : 1);
        count.Number = isOn || IsLocked ? 0 : BoostManager.CountOf(boosterType);
    }

    private void OnBoosterClick()
    {
        SoundManager.instance?.PlayUpgradeSound();
        if (IsLocked || BoostManager.CountOf(boosterType) < 1) slot.Node.Refuse();
        else BoostManager.instance.Select(boosterType, !BoostManager.instance.IsOn(boosterType));
        Load();
    }
}

/// <summary>The boosters side by side.</summary>
public sealed class BoosterHandler : Component
{
    private readonly BoosterView[] boosterViews = [.. Enum.GetValues<BoosterType>().Select(static booster => new BoosterView(booster))];

    public BoosterHandler()
    {
        var row = Node.Add(new Row(40));
        foreach (var view in boosterViews) row.Node.Add(view);
    }

    public void LoadBoosters() { foreach (var view in boosterViews) view.Load(); }
}
