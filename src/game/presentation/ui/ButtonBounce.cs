/*
 * Runs a damped spring on the scale of its object: the control's state picks the target, the pull
 * towards it changes m_Speed, and the speed moves m_Scale. Enabling it starts again from rest at
 * 1.
 */
namespace Zimbler.Presentation;

/// <summary>Lets the control beside it swell under the mouse, squash while pressed and spring back.</summary>
public sealed class ButtonBounce : Component
{
    private const float Stiffness = 600f;
    private const float Damping = 22f;
    private const float LongestStep = 1f / 30f;

    public float HoveredScale = 1.05f;
    public float PressedScale = 0.92f;

    private Control? m_Control;
    private float m_Scale;
    private float m_Speed;

    protected override void OnEnable()
    {
        m_Control = GetComponent<Control>();
        m_Scale = 1f;
        m_Speed = 0f;
    }

    protected override void OnFrame()
    {
        if (m_Control == null)
        {
            return;
        }

        // Pressed is tested first, as a pressed control is usually hovered too.
        float target = m_Control.IsPressed ? PressedScale : m_Control.IsHovered ? HoveredScale : 1f;
        // A long frame is cut short, because too large a step would make the spring swing ever
        // wider.
        float step = MathF.Min(Time.UnscaledDeltaTime, LongestStep);
        // From rest under the mouse, a step of 1/60 s gives a speed of 0.5 and a scale of about
        // 1.008.
        m_Speed += (((target - m_Scale) * Stiffness) - (m_Speed * Damping)) * step;
        m_Scale += m_Speed * step;
        Transform.LocalScale = new Vector3(m_Scale);
    }
}
