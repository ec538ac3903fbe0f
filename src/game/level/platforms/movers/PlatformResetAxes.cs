namespace Zimbler.Level;

/// <summary>Pins three values of its transform while its parent moves, each either in the parent's space or in the world.</summary>
public abstract class PlatformResetAxes : Component
{
    public eAxisType m_XAxis;
    public eAxisType m_YAxis;
    public eAxisType m_ZAxis;

    /// <summary>Every frame, and not only when it is switched on or a tween above it says that it has moved.</summary>
    public bool m_ContinusUpdate;

    public enum eAxisType
    {
        Local,
        World,
    }

    [Callable]
    public abstract void DoReset();

    /// <summary>Takes each axis from the one or the other.</summary>
    protected Vector3 ByAxis(Vector3 local, Vector3 world) => new(
        m_XAxis == eAxisType.Local ? local.X : world.X,
        m_YAxis == eAxisType.Local ? local.Y : world.Y,
        m_ZAxis == eAxisType.Local ? local.Z : world.Z);

    protected override void OnEnable() => DoReset();

    protected override void OnLateFrame()
    {
        if (m_ContinusUpdate)
        {
            DoReset();
        }
    }

    [Callable]
    private void DoUpdate() => DoReset();
}
