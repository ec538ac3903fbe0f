namespace Zimbler.DevTools;

/// <summary>A button that takes itself away before it is first drawn, unless the settings ask for it.</summary>
public abstract class DeveloperButton : Component
{
    protected override void OnEnable()
    {
        if (!BuildTool.BuildInfo.GetBoolValue(GameInfoKeys.AppDevelopmentShowMovementDebug))
        {
            SceneObject.Destroy();
        }
    }
}
