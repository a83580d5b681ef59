using Festoria.Engine;

namespace Festoria;

/// <summary>
/// How much of a hurry guests are in. Whenever one of them gets a dish long before he grows impatient, the next ones have a little less time; after a close call they have much more.
/// So each hand, however quick, has a close call with one dish in five. Who loses a round finds guests patient again, and they stay so until he has won one.
/// </summary>
public sealed class Tempo : Manager<Tempo>, ICountsDeeds
{
    /// <summary>The least patience that they have, against what the table of the level says.</summary>
    private const float Least = .25f;
    /// <summary>What a guest has left of his patience in a close call. Where likes count it is one when he hardly likes the place any more.</summary>
    private const float CloseCall = .35f, HardlyLikes = .6f;
    /// <summary>What the next guests' patience is multiplied by: after a quick dish, a close call, a guest who has left, and a lost round.</summary>
    private const float Quicker = .92f, Slower = 1.4f, Missed = 1.5f, Lost = 1.6f;
    /// <summary>What it is multiplied by in a hard round.</summary>
    private const float Hard = .75f;
    /// <summary>How much of it lies in when they leave, and not in their faces.</summary>
    private const float Leaving = .25f;
    private const string Usual = "Tempo", Likes = "TempoOfLikes";
    private bool isForgiving;

    private static bool LikesCount => LevelManager.instance.occasion is { Row.levelTarget: LevelTarget.LIKES };
    /// <summary>Tables give guests more time where likes count, so that is learned apart.</summary>
    private static string Key => LikesCount ? Likes : Usual;

    private float Patience
    {
        get => World.Preferences.GetFloat(Key, missing: MathF.Sqrt(World.Preferences.GetFloat(Usual, missing: 1))); // the first likes are won by a hand that is known a little
        set => World.Preferences.SetFloat(Key, Math.Clamp(value, Least, 1));
    }

    private float Now => Patience * (LevelManager.instance.occasion is { Row: { } row } && IsHard(row) ? Hard : 1);

    /// <summary>In a hard round all are in more of a hurry, but not for who has just lost.</summary>
    public bool IsHard(LevelConfig row) => row.isHard && !isForgiving;

    /// <summary>How long guests stay, against what the table of the level says. It is not much less for a quick hand: he has to hurry, and need not lose.</summary>
    public float Stay => MathF.Pow(Now, Leaving);

    /// <summary>How early their faces fall: the share of his time that a guest has left to the power of this is his patience.</summary>
    public float Unrest => MathF.Pow(Now, Leaving - 1);

    /// <summary>Forgets how quick the player is.</summary>
    public void Forget()
    {
        World.Preferences.Delete(Usual);
        World.Preferences.Delete(Likes);
        isForgiving = false;
    }

    /// <param name="patience">What a guest had left when he got a dish, from 1 to 0. Who leaves without it has none.</param>
    public void OnServed(float patience)
    {
        if (patience <= (LikesCount ? HardlyLikes : CloseCall)) Patience *= patience > 0 ? Slower : Missed;
        else if (!isForgiving) Patience *= Quicker;
    }

    public void Count(Deed deed, int amount, string what)
    {
        if (deed is not (Deed.LevelLost or Deed.LevelWon)) return;
        isForgiving = deed == Deed.LevelLost;
        if (isForgiving) Patience *= Lost;
    }
}
