namespace Zimbler.Presentation;

/// <summary>Turns the current look into the global values that all shaders are lit by.</summary>
public sealed class StandardShaderController : SceneSingleton<StandardShaderController>
{
    /// <summary>The distance at which the haze hides everything.</summary>
    public static readonly ShaderProperty FogEndProperty = "QzR_FogEnd";

    /// <summary>How much haze each unit before that distance takes away.</summary>
    public static readonly ShaderProperty FogDensityProperty = "QzR_FogDensity";

    private static readonly ShaderProperty s_LightRamp = "_LightRamp";
    private static readonly ShaderProperty s_LightRampEnemy = "_LightRampEnemy";
    private static readonly ShaderProperty s_Light0Dir = "_Light0Dir";
    private static readonly ShaderProperty s_Light0Intensity = "_Light0Intensity";
    private static readonly ShaderProperty s_Light1Dir = "_Light1Dir";
    private static readonly ShaderProperty s_Light1Intensity = "_Light1Intensity";
    private static readonly ShaderProperty s_MatCap = "_MatCap";
    private static readonly ShaderProperty s_MatCapEnemy = "_MatCapEnemy";
    private static readonly ShaderProperty s_WaterTintBase = "_WaterTintBase";
    private static readonly ShaderProperty s_WaterTintWaves = "_WaterTintWaves";
    private static readonly ShaderProperty s_ShadowColour = "_ShadowColour";

    /// <summary>One factor on the fog's distances for each quality level.</summary>
    [Authored] private List<float> m_ViewDistanceScaling = [];

    private StandardShaderSettings? m_Current;
    private float m_ViewDistanceScale = 1;

    // The look applied last, with its distances scaled. It stays in force while no asset is current.
    private StandardShaderSettings m_Applied = new();

    /// <summary>Writing applies the look at once, also when it is the current one or none.</summary>
    public StandardShaderSettings? Settings
    {
        get => m_Current;
        set
        {
            m_Current = value;
            Apply();
        }
    }

    public StandardShaderSettings? Current => m_Current;

    protected override void OnStart()
    {
        if (m_ViewDistanceScaling.Count > 0)
        {
            m_ViewDistanceScale = m_ViewDistanceScaling[Math.Min(Quality.Level, m_ViewDistanceScaling.Count - 1)];
        }

        Apply();
    }

    private static Vector4 Direction(Vector3 angles) => new(Rotations.Euler(angles).Rotate(Vector3.UnitZ), 0);

    private void Apply()
    {
        if (m_Current != null)
        {
            m_Applied = m_Current.Copy();
            m_Applied.FogStart *= m_ViewDistanceScale;
            m_Applied.FogEnd *= m_ViewDistanceScale;
            if (FogController.Instance != null)
            {
                FogController.Instance.FogTemplate = m_Current.FogTemplate;
            }

            if (ZoneParticlesController.Instance != null)
            {
                ZoneParticlesController.Instance.ParticleTemplate = m_Current.ZoneParticleTemplate;
            }
        }

        var look = m_Applied;
        ShaderGlobals.SetNumber(FogEndProperty, look.FogEnd);
        ShaderGlobals.SetNumber(FogDensityProperty, look.FogDensity / (look.FogEnd - look.FogStart));
        ShaderGlobals.SetTexture(s_LightRamp, look.LightRamp);
        ShaderGlobals.SetTexture(s_LightRampEnemy, look.LightRampEnemy);
        ShaderGlobals.SetVector(s_Light0Dir, Direction(look.Light0Dir));
        ShaderGlobals.SetNumber(s_Light0Intensity, look.Light0Bias);
        ShaderGlobals.SetVector(s_Light1Dir, Direction(look.Light1Dir));
        ShaderGlobals.SetNumber(s_Light1Intensity, look.Light1Bias);
        ShaderGlobals.SetTexture(s_MatCap, look.MatCap);
        ShaderGlobals.SetTexture(s_MatCapEnemy, look.MatCapEnemy);
        ShaderGlobals.SetColour(s_WaterTintBase, look.WaterTintBase);
        ShaderGlobals.SetColour(s_WaterTintWaves, look.WaterTintWaves);
        ShaderGlobals.SetColour(s_ShadowColour, look.ShadowColour);
    }
}
