using Festoria.Engine;

namespace Festoria;

/// <summary>
/// Changes its object along a curve, once or again and again, and puts it back when the motion is switched off.
/// Its kinds differ in what they change, which clock they go by, and how they end.
/// </summary>
public abstract class CurveMotion : Component
{
    /// <summary>How far the pass has come, from 0 to 1.</summary>
    protected float i;
    private bool stop;

    /// <summary>Passes in a second.</summary>
    public float speed { get; set; } = 1;
    public Curve animationCurve { get; set; } = Curve.Linear;
    public bool useLoop { get; set; }
    /// <summary>Whether the motion switches itself off after its pass, which puts the object back. Otherwise the object stays as the pass has left it.</summary>
    public bool disableScriptAfterAnimation { get; set; } = true;
    /// <summary>Called after a pass that was the last.</summary>
    public Action? afterAnimation { get; set; }

    /// <summary>Goes on while the game stands still.</summary>
    protected virtual bool IsReal => false;

    /// <summary>Passes in a second. Kinds that count their speed in another way override it.</summary>
    protected virtual float Rate => speed;

    /// <summary>Gives the object the look of a time of the pass.</summary>
    protected abstract void Show(float time);

    /// <summary>Puts the object back, and the pass to its beginning.</summary>
    public virtual void Reset() => i = 0;

    public void Stop() => IsEnabled = false;

    protected override void Disabled() => Reset();

    protected override void Step()
    {
        if (stop) return;
        i += (IsReal ? Clock.RealDelta : Clock.Delta) * Rate;
        if (i < 1) Show(i);
        else EndPass();
    }

    protected virtual void EndPass()
    {
        i = 0;
        if (useLoop) return;
        if (disableScriptAfterAnimation) IsEnabled = false;
        else Rest();
        afterAnimation?.Invoke();
    }

    /// <summary>Ends the last pass of a motion that stays switched on.</summary>
    protected virtual void Rest() => stop = true;

    protected void Take(CurveProfile profile) => (speed, animationCurve, useLoop, disableScriptAfterAnimation) =
        (profile.speed, profile.animationCurve, profile.useLoop, profile.disableScriptAfterAnimation);
}

/// <summary>The settings of one of several ways in which a motion can run.</summary>
public abstract record CurveProfile
{
    public float speed { get; init; } = 1;
    public Curve animationCurve { get; init; } = Curve.Linear;
    public bool useLoop { get; init; }
    public bool disableScriptAfterAnimation { get; init; } = true;
}
