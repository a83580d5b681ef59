using Festoria.Engine;

namespace Festoria;

/// <summary>A place in a ranking, of a chef or of a team.</summary>
/// <param name="Face">Makes his portrait, or its crest, in a width.</param>
/// <param name="Note">What else there is to say below the name.</param>
public sealed record Standing(long Rank, Func<float, Component> Face, string Name, string Icon, int Score, bool IsOwn, Phrase? Note = null)
{
    private const float Value = 186, NextToName = 440;

    public ListRow Row(float width) => new ListRow(width, IsOwn).Rank(Rank).Put(Face(84), 88).Call(Name, Note, width - NextToName).Value(Icon, $"{Score}", Value);
}
