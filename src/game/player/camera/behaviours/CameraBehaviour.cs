namespace Zimbler.Player;

/// <summary>A behaviour of a level: once the camera has blended to it, it decides whether swipes and tilt steer the hero.</summary>
public abstract class CameraBehaviour : CameraBehaviourBase
{
    public eControlState m_ControlsState;

    private long? m_LastFrame;

    protected static PlayerController Hero => PlayerController.Instance;

    public override void BeginUse()
    {
        base.BeginUse();
        Hero.ControlState = m_ControlsState;
    }

    public virtual void OriantationCallback(ScreenOrientation orientation) =>
        fieldOfView = orientation == ScreenOrientation.Portrait ? m_FeldOfViewPortrait : m_FeldOfViewLandscape;

    protected override void OnEnable()
    {
        OriantationCallback(Screen.Orientation);
        Screen.OrientationChanged += OriantationCallback;
    }

    protected override void OnDisable() => Screen.OrientationChanged -= OriantationCallback;

    /// <summary>The way from a followed point back to a camera that looks at it in this direction.</summary>
    protected Vector3 Behind(float pitch, float yaw, float distance) =>
        Rotations.Euler(pitch, yaw, 0f).Rotate(-Vector3.UnitZ) * (distance * Controller.AspectScale);

    /// <summary>Begins an update, and answers whether it follows on from the last one: not after a reset or a time out of use.</summary>
    /// <param name="deltaTime">The time to move on by. A switch updates a behaviour twice in one frame; the second time it is 0.</param>
    protected bool Continues(out float deltaTime)
    {
        long? frames = Time.Frame - m_LastFrame;
        m_LastFrame = Time.Frame;
        deltaTime = frames == 0 ? 0f : Time.DeltaTime;
        return frames <= 1;
    }

    protected void ResetFollow(float pitch)
    {
        m_LastFrame = null;
        m_Rotation = Quaternion.Identity;
        if (Controller != null && Controller.FocusTransform != null)
        {
            m_Rotation = Controller.FocusTransform.LocalRotation * Rotations.Euler(pitch, 0f, 0f);
            m_Position = Vector3.Zero;
        }
    }
}
