using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>The page of the storage: the jar, and the sizes that it had and can have.</summary>
public sealed class CandyStorage(LolipopManager machine) : Display<(int Count, int Storage)>
{
    private const float Width = 640;
    private static readonly TextStyle OnPink = TextStyles.Hero with { Edge = "#7a1f5c" };

    protected override (int Count, int Storage) Now => (machine.Count, machine.StorageIndex);

    protected override void Show()
    {
        var stage = Panels.Stage("pink", new(1170, 400), new CandyJar((float)machine.Count / machine.Capacity) { At = new(-316, 0) }.Node).Node;
        Node.Add(stage).At = new(-1, 160);
        stage.Add(new Label("Your lollipops", TextStyles.Button with { Edge = OnPink.Edge }) { At = new(171, 106) });
        stage.Add(new Label($"{machine.Count} / {machine.Capacity}", OnPink) { At = new(171, 6) });
        stage.Add(new Label(machine.HasRoom ? (Phrase)$"Room for a batch of {machine.Batch}" : "No room for a batch", TextStyles.Number with { Edge = OnPink.Edge }) { At = new(171, -90) });
        var card = Node.Add(new Picture("panel/board") { Size = new(1170, 288), At = new(-1, -202) }).Node;
        card.Add(new Label("Jar", TextStyles.Head) { Pivot = new(0, .5f), At = new(-523, 94) });
        ShowSizes(card.Add(new Bar(new(Width, 50), "bar/fill-pink") { At = new(-203, -3) }));
        card.Add(new StorageOffer(machine, "green", columns: 1) { At = new(351, 0) });
    }

    /// <summary>Marks each size on a bar, and ticks those that the player had.</summary>
    private void ShowSizes(Bar bar)
    {
        var (sizes, most) = (machine.Capacities, (float)machine.Capacities[^1]);
        const float track = Width - 26; // the last mark stands on the bar's round end
        bar.Set(machine.Capacity / most * track / Width);
        for (var i = 0; i < sizes.Count; i++)
        {
            var place = new Vector2(sizes[i] / most * track - Width / 2, 0);
            var isMine = i <= machine.StorageIndex;
            bar.Node.Add(isMine ? new Picture("mark/tick", 50) : new Picture("round/cream", 40)).At = place;
            bar.Node.Add(new Label($"{sizes[i]}", TextStyles.Tag with { Colour = isMine ? "#2f9a1c" : TextStyles.Tag.Colour }) { At = place - new Vector2(0, 58) });
        }
    }
}
