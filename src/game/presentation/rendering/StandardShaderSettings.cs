/*
 * Carries the authored values that StandardShaderController turns into shader globals. The
 * controller scales the fog distances on a copy, so that the asset keeps its own numbers, and
 * hands the two templates to FogController and ZoneParticlesController. OnLoaded refuses an asset
 * whose fog does not end beyond its start.
 */
namespace Zimbler.Presentation;

/// <summary>The look of one place at one time of day: light, haze, sky and what drifts in the air.</summary>
public sealed class StandardShaderSettings : Asset
{
    [Authored] private bool m_HasFog;
    [Authored] private float m_FogStart = 120;
    [Authored] private float m_FogEnd = 140;
    /// <summary>
    /// The controller spreads this over the depth of the haze: at a view scale of 1 the defaults
    /// give 0.75 / (140 - 120) = 0.0375 per unit.
    /// </summary>
    [Authored] private float m_FogDensity = 0.75f;
    [Authored] private float m_FarClip = 200;
    [Authored] private SceneObject? m_FogTemplate;
    [Authored] private Texture? m_LightRamp;
    [Authored] private Texture? m_LightRampEnemy;
    [Authored] private Vector3 m_Light0Dir;
    [Authored] private float m_Light0Bias;
    [Authored] private Vector3 m_Light1Dir;
    [Authored] private float m_Light1Bias;
    [Authored] private Texture? m_MatCap;
    [Authored] private Texture? m_MatCapEnemy;
    [Authored] private Colour m_WaterTintBase;
    [Authored] private Colour m_WaterTintWaves;
    [Authored] private Colour m_ShadowColour;
    [Authored] private SceneObject? m_ZoneParticleTemplate;

    public bool HasFog { get => m_HasFog; set => m_HasFog = value; }

    /// <summary>
    /// The setters check nothing, so a caller must keep the end above the start, as Showcase does
    /// by adding the same distance to both.
    /// </summary>
    public float FogStart { get => m_FogStart; set => m_FogStart = value; }

    public float FogEnd { get => m_FogEnd; set => m_FogEnd = value; }

    public float FogDensity { get => m_FogDensity; set => m_FogDensity = value; }

    public float FarClip => m_FarClip;

    public SceneObject? FogTemplate => m_FogTemplate;

    public Texture? LightRamp { get => m_LightRamp; set => m_LightRamp = value; }

    public Texture? LightRampEnemy { get => m_LightRampEnemy; set => m_LightRampEnemy = value; }

    /// <summary>Euler angles in degrees.</summary>
    public Vector3 Light0Dir { get => m_Light0Dir; set => m_Light0Dir = value; }

    /// <summary>The light's intensity.</summary>
    public float Light0Bias { get => m_Light0Bias; set => m_Light0Bias = value; }

    /// <summary>
    /// Euler angles too: the controller turns the z axis by them, so zero angles give (0, 0, 1).
    /// </summary>
    public Vector3 Light1Dir { get => m_Light1Dir; set => m_Light1Dir = value; }

    public float Light1Bias { get => m_Light1Bias; set => m_Light1Bias = value; }

    public Texture? MatCap { get => m_MatCap; set => m_MatCap = value; }

    public Texture? MatCapEnemy { get => m_MatCapEnemy; set => m_MatCapEnemy = value; }

    public Colour WaterTintBase => m_WaterTintBase;

    public Colour WaterTintWaves => m_WaterTintWaves;

    public Colour ShadowColour => m_ShadowColour;

    public SceneObject? ZoneParticleTemplate => m_ZoneParticleTemplate;

    protected override void OnLoaded()
    {
        // Equal distances are refused as well, since the controller divides the density by their
        // difference.
        if (m_FogEnd <= m_FogStart)
        {
            throw new ContentException("m_FogEnd must be greater than m_FogStart.");
        }
    }
}
