namespace Zimbler.Level;

/// <summary>The light around the hero while he has a glow-worm. It shrinks in the last second, and leaves a short afterglow.</summary>
public sealed class GlowWormLight : Component
{
    private const float Reach = 45;
    private const float Afterglow = 0.3f;
    private const float SharePerSecond = 3;

    private static readonly ShaderProperty s_Lamp = new("_Lamp");

    /// <summary>Is there while the light is.</summary>
    [Authored] private SceneObject? m_Jar;

    private float m_Shine;

    protected override void OnLateFrame()
    {
        QzActivePickup? worm = QzPickupManager.Current?.GetActivePickup(typeof(PickupGlowWorm));
        float wanted = worm == null ? 0 : Maths.Clamp(worm.TimeLeft, Afterglow, 1);
        m_Shine = Maths.MoveTowards(m_Shine, wanted, SharePerSecond * Time.DeltaTime);
        ShaderGlobals.SetVector(s_Lamp, new Vector4(Transform.Position, Reach * m_Shine));
        m_Jar?.SetActive(m_Shine > 0);
    }

    protected override void OnDisable() => ShaderGlobals.SetVector(s_Lamp, default);
}
