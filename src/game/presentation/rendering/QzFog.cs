namespace Zimbler.Presentation;

/// <summary>Gives a game camera the sky as its backdrop, and lets it skip what the haze hides.</summary>
public sealed class QzFog : Component
{
    /// <summary>From this much haze on the shaders let the sky show through solid things.</summary>
    private const float DissolvingHaze = 0.72f;

    private static Material? s_Material;

    [Authored] private Camera m_Camera = null!;

    static QzFog() => World.OnReset(() => s_Material = null);

    protected override void OnCreate()
    {
        s_Material ??= new Material { Name = "Fog", Shader = "Hidden/QzRendering/Fog", Order = Material.BackdropOrder };
        if (m_Camera == null)
        {
            m_Camera = GetComponent<Camera>()!;
        }

        // That layer holds the fog camera's copy of the sky.
        m_Camera.Mask = new LayerMask(m_Camera.Mask.Value & ~LayerMask.Of(FogController.Layer).Value);
    }

    protected override void OnEnable() => m_Camera.BeforeDraw += DrawBackdrop;

    protected override void OnDisable() => m_Camera.BeforeDraw -= DrawBackdrop;

    private void DrawBackdrop()
    {
        bool hazy = ShaderGlobals.Values.TryGetVector(StandardShaderController.FogEndProperty, out var fogEnd);
        m_Camera.DrawDistance = hazy ? fogEnd.X : float.PositiveInfinity;
        m_Camera.ClearDistance = hazy && ShaderGlobals.Values.TryGetVector(StandardShaderController.FogDensityProperty, out var density)
            ? fogEnd.X - (1 - DissolvingHaze) / density.X : 0;

        var world = Matrix4x4.CreateScale(new Vector3(m_Camera.HalfSizeAt(m_Camera.Far) * 3, 1))
            * Matrix4x4.CreateFromQuaternion(Transform.Rotation);
        world.Translation = Transform.Position + Transform.Forward * (m_Camera.Far - 1);
        m_Camera.DrawOnce(QuadMesh.Shared, s_Material!, world, SceneObject.Layer);
    }
}
