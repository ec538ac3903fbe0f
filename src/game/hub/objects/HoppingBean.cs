namespace Zimbler.Hub;

/// <summary>A bean at home: it hops on the spot and looks about, out of step with its neighbours.</summary>
public sealed class HoppingBean : Component
{
    private const float Squash = 0.2f;
    private const float Glance = 35f;

    /// <summary>The share of each round that it spends in the air.</summary>
    private const float Airborne = 0.35f;

    [Authored] private float m_Height = 0.45f;

    private Vector3 m_Place;
    private Vector3 m_Size;
    private float m_Whim;

    protected override void OnCreate()
    {
        (m_Place, m_Size) = (Transform.LocalPosition, Transform.LocalScale);
        m_Whim = Maths.Repeat(Vector3.Dot(Transform.Position, new Vector3(7.31f, 3.17f, 5.73f)), 1f);
    }

    protected override void OnFrame()
    {
        float rounds = (Time.Now / (1f + m_Whim)) + (m_Whim * 9f);
        float flight = Maths.Repeat(rounds, 1f) / Airborne;
        float lift = flight < 1f ? 4f * flight * (1f - flight) : 0f;
        float stretch = Squash * (flight < 1f ? lift / 2f : -MathF.Sin(MathF.PI * Maths.Clamp01((flight - 1f) * 2f)));
        Transform.LocalPosition = m_Place + new Vector3(0f, lift * m_Height, 0f);
        Transform.LocalScale = m_Size * new Vector3(1f - (stretch / 2f), 1f + stretch, 1f);
        Transform.LocalRotation = Rotations.Euler(0f, Glance * MathF.Sin(rounds * 1.3f), 0f);
    }
}
