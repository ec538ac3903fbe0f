namespace Zimbler.Player;

/// <summary>Works out one possible pose of the camera and shows it on its own transform. The controller decides who is seen.</summary>
public abstract class CameraBehaviourBase : Component
{
    public float m_FeldOfViewPortrait = 60f;
    public float m_FeldOfViewLandscape = 60f;
    public float fieldOfView = 60f;

    /// <summary>The length of a blend to this behaviour.</summary>
    public float transitionTime = 1f;
    public bool m_AllowShake = true;
    public bool m_OverrideInterpolation;
    public Curve m_InterpolationCurve = new();

    protected Vector3 m_Position;
    protected Quaternion m_Rotation = Quaternion.Identity;

    public CameraController Controller { get; set; } = null!;

    /// <summary>Set when a blend to this behaviour has finished.</summary>
    public bool InUse { get; private set; }

    public CameraPose Pose => new(Transform.Position, Transform.Rotation, fieldOfView);

    /// <summary>Works out <see cref="m_Position"/> and <see cref="m_Rotation"/>.</summary>
    public abstract void InternalUpdate();

    public virtual void InterpolateUpdateResults()
    {
        Transform.LocalPosition = m_Position;
        Transform.LocalRotation = m_Rotation;
    }

    public virtual void Reset() => m_Rotation = Quaternion.Identity;

    public virtual void BeginUse() => InUse = true;

    public virtual void EndUse() => InUse = false;
}
