namespace Zimbler.DevTools;

/// <summary>Has the scene drawn with a shader that tells something about how it is drawn.</summary>
public sealed class RenderDebug : SceneCameraTool
{
    private static readonly SteppedMode<Config> s_Debug = new("Rendering");

    /// <summary>In the order of <see cref="Config"/>, from its first view on.</summary>
    [Authored] private ShaderReplacement[] m_Views = [];

    public enum Config
    {
        None,
        Decal,
        Transparency,
        Overdraw,
        OverdrawAlpha,
        Depth,
    }

    public static void RegisterToArbiscope() => s_Debug.Register();

    public static void ToggleRender() => s_Debug.Step();

    protected override void OnStart() => RegisterToArbiscope();

    protected override void Serve(Camera camera) => camera.Replacement = s_Debug.Value == Config.None ? null : m_Views[s_Debug.Value - Config.Decal];
}
