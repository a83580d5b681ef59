namespace Festoria.Sliding;

/// <summary>Tells the next move, wherever the player has pushed the blocks.</summary>
public sealed class SlideWay(IEnumerable<Slide> moves)
{
    /// <summary>Boards that are tried in search of a short way. More would let the player wait.</summary>
    private const int Effort = 60_000;
    private readonly Stack<Slide> ahead = new(moves.Reverse());

    /// <summary>The moves that solve the board, the next one first.</summary>
    public IReadOnlyCollection<Slide> Moves => ahead;

    /// <summary>The player has made a move. When it was another one, he is led back.</summary>
    public void Follow(Slide slide)
    {
        if (ahead.TryPeek(out var next) && next == slide) ahead.Pop();
        else ahead.Push(slide.Back);
    }

    /// <summary>Finds a way from the middle of a level: a short one, or else back to where the level's own moves lead on.</summary>
    public static SlideWay Find(SlideLevel level, string played)
    {
        var (board, known) = (new SlideBoard(level.board), new SlideWay(level.Solution));
        foreach (var slide in Slide.Read(played))
        {
            board.Play(slide);
            known.Follow(slide);
        }
        return SlideSolver.Solve($"{board}", Effort) is { } moves && new SlideWay(Slide.Read(moves)) is var found && found.ahead.Count < known.ahead.Count ? found : known;
    }
}
