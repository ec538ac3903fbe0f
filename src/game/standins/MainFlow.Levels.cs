namespace Zimbler.StandIns;

// The way into a level that needs no map.
public sealed partial class MainFlow
{
    /// <summary>When the game was started with a level's name, goes there in place of showing the ship.</summary>
    public bool GoesStraightDown()
    {
        if (ZimblerGame.AskedLevel is { } name)
        {
            StartRoutine(GoStraightDown(name));
        }

        return ZimblerGame.AskedLevel != null;
    }

    private static IEnumerator<Wait> GoStraightDown(string name)
    {
        // The screen stays covered until the level is there. The boot's fade has to end first, or this one would drop its callback.
        SceneObject? cover = InitialLoadingScreen.Instance != null ? null : GameController.ShowBlankScreen(UIManager.Instance.FadeColour);
        yield return Wait.Until(() => InitialLoadingScreen.Instance == null && GameController.Instance.state == GameController.State.MainMenu);
        UIManager.Instance.FadeIn(0f);
        cover?.Destroy();
        LevelField level = CourseLevels.Find(name) ?? LevelManager.Instance.Levels.First();
        Hub.ShipCamera.SceneObject.SetActive(false);
        GeneratedTrackManager.Instance.SetLevelScene(level);
        UI.Instance.PlayGameWithoutCalibration(level.Meta is not { IsNightLevel: true });
    }
}
