namespace Zimbler.DevTools;

/// <summary>The switch. While it is off, nothing of the tools exists.</summary>
public static class DeveloperTools
{
    /// <summary>For this run only; to be called before <see cref="Install"/>.</summary>
    public static void SwitchOn()
    {
        LocalSettings.ForThisRun[GameInfoKeys.AppDevelopmentShowArbiscopeButton] = bool.TrueString;
        LocalSettings.ForThisRun[GameInfoKeys.AppDevelopmentShowMovementDebug] = bool.TrueString;
        BuildTool.ReloadBuildInfo();
    }

    /// <summary>Brings in what the settings ask for, once. It lives as long as the world.</summary>
    public static void Install()
    {
        string? template = BuildTool.BuildInfo.GetBoolValue(GameInfoKeys.AppDevelopmentShowArbiscopeButton) ? "devtools/console"
            : BuildTool.BuildInfo.GetBoolValue(GameInfoKeys.AppDevelopmentDisplayFPS) ? "devtools/framerate"
            : null;
        if (template != null && DebugGui.Instance == null)
        {
            SceneObject tools = Content.Load<SceneObject>(template)!.Copy();
            tools.MakePersistent();

            // What is hidden is spared by a restart.
            tools.HideFlags = 1;
        }
    }
}
