namespace Zimbler.Presentation;

/// <summary>Runs through a curve over and over, for components that move along or turn about an axis.</summary>
public abstract class CurveLoop : Component
{
    [Authored] private Vector3 _axis;

    private float _timer;

    /// <summary>Moves on by one frame, and answers the axis times the curve's value between the two ends.</summary>
    protected Vector3 Advance(Curve? curve, float period, float lower, float upper)
    {
        _timer += Time.DeltaTime;
        _timer -= _timer >= period ? period : 0;
        return _axis * Maths.LerpUnclamped(lower, upper, curve != null && period > 0 ? curve.Evaluate(_timer / period) : 0);
    }
}
