namespace Festoria;

/// <summary>Moves its object within the parent.</summary>
public sealed class MoveWithCurveOptimized : CurveMover;
