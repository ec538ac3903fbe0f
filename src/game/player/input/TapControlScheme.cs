namespace Zimbler.Player;

/// <summary>The hero darts to wherever the player taps.</summary>
public sealed class TapControlScheme(PlayerController controller) : ControlScheme(controller)
{
    /// <summary>How far in front of the camera a tap is taken to lie.</summary>
    public const float TapDepth = 25f;

    private float m_TargetX;

    /// <summary>The sideways speed of the last step.</summary>
    public float Velocity { get; private set; }

    /// <summary>The camera through which taps are read, if there is one.</summary>
    public static Camera? View => MainCamera.Instance != null ? MainCamera.Instance.GetComponent<Camera>() : null;

    public override void Reset() => Velocity = 0f;

    public override float Update(float current, bool invert)
    {
        float deltaTime = m_Controller.PlayerDeltaTime;
        float next = MathF.Abs(current - m_TargetX) < 0.01f ? m_TargetX : Maths.Lerp(current, m_TargetX, deltaTime * 20f);
        Velocity = deltaTime == 0f ? next - current : (next - current) / deltaTime;
        return next;
    }

    public override void OnClick(ITouch touch)
    {
        Camera? camera = View;
        if (camera != null)
        {
            m_TargetX = camera.ScreenToWorld(new Vector3(touch.position, TapDepth)).X;
        }
    }
}
