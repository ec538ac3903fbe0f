namespace Zimbler.Level;

/// <summary>Something in a liquid: it splashes when it is switched on and off, and draws a wake while it moves.</summary>
public sealed class BossWave2Object : Component
{
    private const float SplashRadius = 5;

    // In units a second.
    private const float SlowestWake = 1;
    private const float FullWake = 10;

    public BossWave2? m_BossWave;

    /// <summary>The radius of its wake.</summary>
    public float m_Size;
    public float m_Strength;
    public float m_EmergeSplash = 15;
    public float m_DecendSplash = -40;

    private Vector2 m_LastPosition;

    private Vector2 Place => new(Transform.Position.X, Transform.Position.Z);

    public void Splash(float radius, float strength) => SplashAt(Place, radius, strength);

    /// <summary>For clips and messages, which carry one value.</summary>
    [Callable]
    public void Splash(float strength) => Splash(SplashRadius, strength);

    protected override void OnEnable()
    {
        m_LastPosition = Place;
        Splash(m_EmergeSplash);
    }

    protected override void OnDisable() => SplashAt(m_LastPosition, SplashRadius, m_DecendSplash);

    protected override void OnLateFrame()
    {
        Vector2 way = Place - m_LastPosition;
        float speed = Time.DeltaTime > 0 ? way.Length() / Time.DeltaTime : 0;
        if (m_BossWave != null && speed > SlowestWake)
        {
            float share = Maths.Clamp01(speed / FullWake);
            Transform.Rotation = Rotations.Look(new Vector3(way.X, 0, way.Y));
            m_BossWave.Splash(m_LastPosition, Place, m_Size, share * share * m_Strength);
        }

        m_LastPosition = Place;
    }

    private void SplashAt(Vector2 place, float radius, float strength)
    {
        if (m_BossWave != null)
        {
            m_BossWave.Splash(place, radius, strength);
        }
    }
}
