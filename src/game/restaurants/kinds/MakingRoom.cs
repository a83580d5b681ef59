using System.Numerics;
using Festoria.Engine;

namespace Festoria;

/// <summary>A dish that comes soon needs room on the counter. The others move closer before the eyes of the player, so that he finds them again.</summary>
/// <param name="before">Where the pieces stood in the level before.</param>
internal sealed class MakingRoom(IEnumerable<(Loader Loader, Spot[] Before)> before) : Component
{
    private const float Seconds = .9f;

    protected override void Begin()
    {
        var moves = before.SelectMany(static kind => (kind.Loader.selectedItem?.Children ?? []).Zip(kind.Before, static (piece, from) => (Piece: piece, From: from, To: piece.At, Size: piece.Scale)))
            .Where(static move => Vector2.Distance(move.From.At, move.To) > 1).ToArray();
        if (moves.Length == 0) return;
        Move(0);
        Run(MoveWhenSeen());

        void Move(float t)
        {
            foreach (var (piece, from, to, size) in moves) (piece.At, piece.Scale) = (Vector2.Lerp(from.At, to, t), Vector2.Lerp(new(from.Scale), size, t));
        }

        IEnumerator<Wait> MoveWhenSeen()
        {
            yield return Wait.Until(static () => LoadingView.instance is not { IsRunning: true } && TargetPanel.instance == null); // the card with the target lies over the counter
            World.Tweens.Play(Node, Seconds, Move, Curve.InOut);
        }
    }
}
