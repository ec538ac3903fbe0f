namespace Zimbler.Hub;

/// <summary>When the game was started with a level's name, it goes there in place of showing the hub.</summary>
public static class StraightDown
{
    public static IEnumerator<Wait> Into(string name)
    {
        // The screen stays covered until the level is there. The boot's fade has to end first, or this one would drop its callback.
        SceneObject? cover = InitialLoadingScreen.Instance != null ? null : GameController.ShowBlankScreen(UIManager.Instance.FadeColour);
        yield return Wait.Until(() => InitialLoadingScreen.Instance == null && GameController.Instance.state == GameController.State.MainMenu);
        UIManager.Instance.FadeIn(0f);
        cover?.Destroy();
        LevelField level = CourseLevels.Find(name) ?? LevelManager.Instance.Levels.First();
        ShipHubController.Instance.ShipCamera.SceneObject.SetActive(false);
        GeneratedTrackManager.Instance.SetLevelScene(level);
        UI.Instance.PlayGameWithoutCalibration(level.Meta is not { IsNightLevel: true });
    }
}
