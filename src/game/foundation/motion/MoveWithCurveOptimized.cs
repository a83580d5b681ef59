namespace Festoria;

/// <summary>Moves within the parent.</summary>
public sealed class MoveWithCurveOptimized : CurveMover;
