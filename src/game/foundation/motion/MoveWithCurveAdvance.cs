using System.Numerics;

namespace Festoria;

/// <summary>Moves its object on real time, in one of several ways. To begin one: switch it off, choose, switch it on.</summary>
public sealed class MoveWithCurveAdvance : CurveMover
{
    public required MoveWithCurveProfiles[] animations { get; init; }
    public int currentIndexToPlay { get; private set; }

    protected override bool IsReal => true;

    protected override void Enabled() => SetAnimation(currentIndexToPlay);

    public void SetAnimation(int animationIndex)
    {
        currentIndexToPlay = animationIndex;
        var profile = animations[animationIndex];
        Take(profile);
        (startPos, endPos, onDisablePos) = (profile.startPos, profile.endPos, profile.onDisablePos);
    }
}

public sealed record MoveWithCurveProfiles(Vector2 startPos, Vector2 endPos, Vector2 onDisablePos) : CurveProfile;
