namespace Zimbler.Presentation;

/// <summary>Draws a fine line along silhouettes, except at the lowest quality. Its camera keeps its depth for that, and only then.</summary>
public sealed class QzSobelOutline : ImageEffect
{
    private const string Shader = "QzRendering/PostProcess/QzSobelOutlineFallback";

    /// <summary>The outlined picture's size, as a part of the screen's.</summary>
    public Vector2 m_RenderScale = Vector2.One;

    // Content may name these; nothing reads them.
    public float m_SensitivityDepth = 1;
    public float m_SensitivityNormals = 1;
    public float m_SampleDistance = 0.5f;
    public float m_EdgesOnly;
    public Colour m_EdgesOnlyBGColour = Colour.White;

    private readonly RenderTexture m_DownsampledRT = new() { Name = "Outline" };
    private Material? m_Material;

    public override void Apply(RenderTexture source, RenderTexture? destination)
    {
        if (Settings.Instance.IsLowQuality)
        {
            Copy(source, destination);
            return;
        }

        m_Material ??= new Material { Name = "Outline", Shader = Shader };
        if (m_RenderScale == Vector2.One)
        {
            Copy(source, destination, m_Material);
            return;
        }

        m_DownsampledRT.Resize(Maths.RoundToInt(Screen.Width * m_RenderScale.X), Maths.RoundToInt(Screen.Height * m_RenderScale.Y));
        Copy(source, m_DownsampledRT, m_Material);
        Copy(m_DownsampledRT, destination);
    }

    protected override void OnStart()
    {
        FollowQuality();
        Settings.Instance.OnQualitySettingsChange += FollowQuality;
    }

    protected override void OnDestroy()
    {
        Settings.Instance.OnQualitySettingsChange -= FollowQuality;
        m_DownsampledRT.Release();
    }

    private void FollowQuality() => GetComponent<Camera>()!.KeepsDepth = !Settings.Instance.IsLowQuality;
}
