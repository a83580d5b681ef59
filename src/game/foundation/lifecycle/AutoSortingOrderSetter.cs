using Festoria.Engine;

namespace Festoria;

/// <summary>Gives pictures their places in the order of drawing.</summary>
public sealed class AutoSortingOrderSetter : Component
{
    /// <summary>Each picture lies over the one before it; the first one has this number.</summary>
    public Visual[] spriteRenderersInOrderPlease { get; init; } = [];
    public int topMostRendererNumber { get; init; }
    /// <summary>All pictures have this number.</summary>
    public Visual[] sameSpriteRenderersOne { get; init; } = [];
    public int sameRenderesOneNumber { get; init; }

    protected override void Begin()
    {
        for (var k = 0; k < spriteRenderersInOrderPlease.Length; k++) spriteRenderersInOrderPlease[k].Order = topMostRendererNumber + k;
        foreach (var picture in sameSpriteRenderersOne) picture.Order = sameRenderesOneNumber;
    }
}
