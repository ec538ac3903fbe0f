/*
 * Moves a scale towards a target as a damped spring, in real time, so it also runs while the game
 * is paused. OnFrame picks the target, updates speed and then scale, and writes the result;
 * enabling and disabling both start over from 1.
 */
namespace Zimbler.Presentation;

/// <summary>Lets the control beside it swell under the mouse, squash while pressed and spring back.</summary>
public sealed class ButtonBounce : Component
{
    private const float Stiffness = 600f;
    /// <summary>
    /// Below 2 * sqrt(600), about 49, the spring overshoots before it settles.
    /// </summary>
    private const float Damping = 22f;
    /// <summary>
    /// Caps the step after a slow frame: 0.5 s at 0.08 from the target would throw the scale by 12.
    /// </summary>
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

        float target = m_Control.IsPressed ? PressedScale : m_Control.IsHovered ? HoveredScale : 1f;
        if (target == m_Scale && m_Speed == 0f)
        {
            // At rest the scale is left to animations.
            return;
        }

        float step = MathF.Min(Time.UnscaledDeltaTime, LongestStep);
        m_Speed += (((target - m_Scale) * Stiffness) - (m_Speed * Damping)) * step;
        m_Scale += m_Speed * step;
        // Snapping to the exact target lets the equality test above find it at rest.
        if (MathF.Abs(target - m_Scale) + MathF.Abs(m_Speed) < 0.002f)
        {
            (m_Scale, m_Speed) = (target, 0f);
        }

        Transform.LocalScale = new Vector3(m_Scale);
    }

    protected override void OnDisable()
    {
        if (m_Scale != 1f)
        {
            Transform.LocalScale = Vector3.One;
        }
    }
}
