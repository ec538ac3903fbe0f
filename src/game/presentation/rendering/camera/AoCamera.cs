namespace Zimbler.Presentation;

/// <summary>
/// Hovers above what another camera sees and draws how high things stand there, so that the shaders can shade what lies
/// under them. It works only at the highest quality, and the shade shows only in that other camera's picture.
/// </summary>
public sealed class AoCamera : Component
{
    private const float Height = 200;
    private const float m_aoOffset = 25;

    private static readonly ShaderProperty s_Position = "QzR_AoCameraPosition";
    private static readonly ShaderProperty s_Texture = "QzR_AoTexture";
    private static readonly ShaderProperty s_Extent = "QzR_AoExtent";

    /// <summary>It moves in steps of this length. The shade holds still if that is a whole number of the texture's pixels.</summary>
    [Authored] private float m_Grid = 2;
    [Authored] private Vector3 m_Rotation;
    [Authored] private Camera? m_TargetCamera;
    [Authored] private RenderTexture? m_RenderTexture;

    /// <summary>How much of the other camera's view it covers, where that is less than the far plane.</summary>
    [Authored] private float m_Reach = float.PositiveInfinity;

    private Camera m_aoCamera = null!;

    protected override void OnCreate()
    {
        m_aoCamera = GetComponent<Camera>()!;
        m_aoCamera.Target = m_RenderTexture;
    }

    protected override void OnEnable()
    {
        m_aoCamera.BeforeDraw += Hover;
        Camera.BeforeAnyDraws += PublishExtent;
    }

    protected override void OnDisable()
    {
        m_aoCamera.BeforeDraw -= Hover;
        Camera.BeforeAnyDraws -= PublishExtent;
        ShaderGlobals.SetVector(s_Extent, Vector4.Zero);
    }

    protected override void OnLateFrame() =>
        m_aoCamera.Enabled = m_TargetCamera == null || m_TargetCamera.IsActiveAndEnabled && Quality.Level == Quality.High;

    private void PublishExtent(Camera camera) => ShaderGlobals.SetVector(
        s_Extent, camera == m_TargetCamera && m_aoCamera.Enabled ? new Vector4(m_aoCamera.OrthographicSize, m_aoCamera.Far, 0, 0) : Vector4.Zero);

    private void Hover()
    {
        if (m_TargetCamera == null)
        {
            SceneObject.SetActive(false);
            return;
        }

        var centre = CentreOfView(m_TargetCamera);
        var place = Vector3.Round((centre with { Y = m_TargetCamera.Transform.Position.Y + Height }) / m_Grid, MidpointRounding.ToEven) * m_Grid;
        Transform.Position = place;
        Transform.Rotation = Rotations.Euler(m_Rotation);

        var hero = PlayerController.Instance;
        float ground = hero != null ? hero.ModelPosition.Position.Y - hero.JumpArcHeight : centre.Y;
        m_aoCamera.Far = MathF.Abs(place.Y - ground) + m_aoOffset;
        ShaderGlobals.SetVector(s_Position, new Vector4(place, 0));
        ShaderGlobals.SetTexture(s_Texture, m_RenderTexture);
    }

    private Vector3 CentreOfView(Camera camera)
    {
        var box = new Bounds(camera.ViewportToWorld(new Vector3(0, 0, camera.Near)), Vector3.Zero);
        for (int corner = 1; corner < 8; corner++)
        {
            float depth = corner < 4 ? camera.Near : MathF.Min(camera.Far, m_Reach);
            box.Encapsulate(camera.ViewportToWorld(new Vector3(corner & 1, corner >> 1 & 1, depth)));
        }

        return box.Centre;
    }
}
