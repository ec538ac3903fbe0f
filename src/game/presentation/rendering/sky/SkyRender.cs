/*
 * Borrows a camera in the late part of the frame to draw the layers of m_LayerMask into a small
 * texture, then publishes that texture to the shaders as a global. OnCreate makes the texture,
 * OnLateFrame sizes and fills it, and OnDestroy releases it. Render leaves the camera's settings
 * as it found them.
 */
namespace Zimbler.Presentation;

/// <summary>Has a camera draw a few layers once more in every frame, very small, for shaders that fade into the sky behind them.</summary>
public sealed class SkyRender : Component
{
    private const int Divisor = 8;
    private const float Far = 550;

    private static readonly ShaderProperty m_FogTextureID = "GLOBAL_FOG_TEXTURE";

    [Authored] private Camera? m_Camera;
    [Authored] private LayerMask m_LayerMask;

    private RenderTexture? m_RenderTarget;

    protected override void OnCreate() => m_RenderTarget = new RenderTexture { Name = "Sky" };

    protected override void OnDestroy() => m_RenderTarget?.Release();

    protected override void OnLateFrame()
    {
        if (m_Camera == null)
        {
            Logger.ErrorOnce("[SkyRender] No referenced camera to pre render");
        }
        else if (m_RenderTarget == null)
        {
            Logger.ErrorOnce("[SkyRender] No render target available for fog");
        }
        else if (m_Camera.Target != m_RenderTarget)
        {
            // Integer division: a width of 1920 gives 240. Sizing it before each draw lets the
            // texture follow a change of resolution.
            m_RenderTarget.Resize(Screen.Width / Divisor, Screen.Height / Divisor);
            Render(m_Camera);
            ShaderGlobals.SetTexture(m_FogTextureID, m_RenderTarget);
        }
    }

    private void Render(Camera camera)
    {
        // The camera has other work to do, so whatever is overridden here must be both saved and
        // put back; a new override needs its place in the tuple and below.
        var saved = (camera.Clear, camera.Background, camera.Mask, camera.Target, camera.Far);
        camera.Clear = CameraClear.Colour;
        // Where none of the chosen layers draws, the texture stays white.
        camera.Background = Colour.White;
        camera.Mask = m_LayerMask;
        camera.Target = m_RenderTarget;
        camera.Far = Far;
        camera.Render();
        camera.Clear = saved.Clear;
        camera.Background = saved.Background;
        camera.Mask = saved.Mask;
        camera.Target = saved.Target;
        camera.Far = saved.Far;
    }
}
