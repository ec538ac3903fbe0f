namespace Zimbler.Level;

/// <summary>Lifts and lowers its object above its parent, and may turn it.</summary>
public sealed class PickupBob : Component
{
    [Authored] private Curve m_YAxisCurve = null!;

    /// <summary>In whole turns.</summary>
    [Authored] private Curve? m_YRotCurve;

    private float _animTime;

    protected override void OnEnable() => _animTime = 0f;

    protected override void OnFrame()
    {
        _animTime += Time.DeltaTime;
        Transform.LocalPosition = Vector3.UnitY * m_YAxisCurve.Evaluate(_animTime);
        if (m_YRotCurve != null)
        {
            Transform.LocalRotation = Rotations.Euler(0f, m_YRotCurve.Evaluate(_animTime) * 360f, 0f);
        }
    }
}
