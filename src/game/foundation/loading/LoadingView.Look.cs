using System.Numerics;
using Festoria.Engine;
using static Festoria.Design;

namespace Festoria;

public sealed partial class LoadingView
{
    private Node foodLoadingAnimationArea = null!, LoadingImage = null!;
    private Bar bar = null!;
    private Picture toque = null!;
    private Label tipText = null!, loadingTextNumber = null!;

    /// <summary>How full the bar is, 0 to 1.</summary>
    private float fill
    {
        get => bar.Value;
        set
        {
            bar.Set(value);
            toque.At = new(bar.Tip, 26);
        }
    }

    protected override void Build()
    {
        Canvas.Order = 1000; // over every popup
        Node.Add(new LoadingGround());
        Node.Add(new Logo { At = LoadingGround.LogoPlace, Scale = LoadingGround.LogoSize });

        var dish = Node.Add(new Node("dish") { At = Place(960, 556) });
        LoadingImage = dish.Add(new Cloche { Scale = Cloche.Zoom, At = new(0, -26) }).Node;
        foodLoadingAnimationArea = dish.Add(new Node("food"));
        dish.Add(Sprays.Steam(width: 190, rise: 190)).At = new(0, 130);
        foreach (var (x, y, w) in (ReadOnlySpan<(float, float, float)>)[(590, 420, 56), (1290, 390, 64), (1240, 660, 40), (640, 680, 36)])
            Node.Put("fx/spark", x, y, w).Node.Attach(new Twinkle { Seconds = 1.1f + w * .01f });

        var tip = Node.Put("panel/tip", 430, 786, 1060, 104);
        tip.Node.Add(new Picture("icon/like", 66) { At = new(-472, 6) });
        tipText = tip.Node.Add(new Label("", TextStyles.Body) { Width = 900, Wraps = true, At = new(38, 4) });

        bar = Node.Add(new Bar(new(1000, 64)) { At = Place(960, 962) });
        toque = bar.Node.Add(new Picture("icon/toque", 104) { Angle = -8 });
        loadingTextNumber = bar.Node.Add(new Label("0%", TextStyles.Number) { At = new(0, 1) });
    }
}
