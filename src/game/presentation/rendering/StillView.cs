namespace Zimbler.Presentation;

/// <summary>
/// Has a renderer with the shader "Hidden/Copy" fill the window with what a camera sees of a world in which nothing moves. That is drawn
/// once, and anew for a window of another size, so it costs a frame no more than a plain picture.
/// </summary>
public sealed class StillView : Component
{
    private static readonly ShaderProperty s_MainTexture = "_MainTex";

    [Authored] private Camera m_Camera = null!;
    [Authored] private Renderer m_Picture = null!;

    private readonly RenderTexture m_Still = new() { Name = "Still" };

    protected override void OnCreate()
    {
        m_Camera.Enabled = false;
        m_Camera.Target = m_Still;
        m_Picture.Values.SetTexture(s_MainTexture, m_Still);
        Camera.BeforeAnyDraws += BeforeCameraDraws;
    }

    protected override void OnDestroy()
    {
        Camera.BeforeAnyDraws -= BeforeCameraDraws;
        m_Still.Release();
    }

    private void BeforeCameraDraws(Camera camera)
    {
        // Pixels that are halved again have smooth edges, which only a graphics card has the time for.
        int detail = Quality.SmoothEdges && !GraphicsFacts.Current.DrawsWithProcessor ? 2 : 1;
        if (camera != m_Camera && m_Still.Resize(Screen.Width * detail, Screen.Height * detail))
        {
            m_Still.PointFilter = detail == 1;
            m_Camera.Render();
        }
    }
}
