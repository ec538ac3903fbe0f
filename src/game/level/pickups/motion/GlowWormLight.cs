namespace Zimbler.Level;

/// <summary>The light around the hero while he has a glow-worm. The more time is left, the further it reaches.</summary>
public sealed class GlowWormLight : Component
{
    private const float Glimmer = 1;
    private const float ReachInLastSecond = 23;
    private const float ReachPerSecond = 140;

    private static readonly ShaderProperty s_Lamp = new("_Lamp");

    /// <summary>Is there while the light is, and dark for a moment longer.</summary>
    [Authored] private SceneObject? m_Jar;

    /// <summary>Comes when the light goes out.</summary>
    [Authored] private SceneObject? m_Smoke;

    private float m_Reach;
    private bool m_IsLit;

    protected override void OnLateFrame()
    {
        QzActivePickup? worm = QzPickupManager.Current?.GetActivePickup(typeof(PickupGlowWorm));
        float wanted = worm == null ? 0 : Glimmer + ReachInLastSecond * MathF.Cbrt(worm.TimeLeft);
        m_Reach = Maths.MoveTowards(m_Reach, wanted, ReachPerSecond * Time.DeltaTime);
        ShaderGlobals.SetVector(s_Lamp, new Vector4(Transform.Position, m_Reach));
        m_Jar?.SetActive(m_Reach > 0);

        bool isLit = worm is { TimeLeft: > 0 };
        if (m_IsLit != isLit)
        {
            m_IsLit = isLit;
            m_Smoke?.SetActive(!isLit && PlayerController.Instance.GameRunning);
        }
    }

    protected override void OnDisable() => ShaderGlobals.SetVector(s_Lamp, default);
}
