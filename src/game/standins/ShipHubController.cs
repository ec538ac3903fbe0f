namespace Zimbler.Hub;

/// <summary>Stands in for the ship: whenever the player would come aboard, he is sent down to the level again.</summary>
public sealed partial class ShipHubController : SceneSingleton<ShipHubController>
{
    private const float LoadingScreenFadeSeconds = 0.25f;

    static ShipHubController() => World.OnReset(() => LevelScene = null);

    /// <summary>The name of a level's scene to play in place of the galaxy's first level.</summary>
    public static string? LevelScene { get; set; }

    public void StartShipHUD() => StartRoutine(SendDown());

    public void UpdateShipHUD()
    {
    }

    private static LevelField ChooseLevel()
    {
        IEnumerable<LevelField> levels = LevelManager.Instance.Levels;
        LevelField? asked = levels.FirstOrDefault(level => Path.GetFileNameWithoutExtension(level.Path) == LevelScene && Scenes.Exists(level.Path!));
        if (asked == null && LevelScene != null)
        {
            Logger.ErrorOnce($"[ShipHubController] There is no level '{LevelScene}'; playing the first one.");
        }

        return asked ?? levels.First();
    }

    private static IEnumerator<Wait> SendDown()
    {
        GameController game = GameController.Instance;
        bool booting = game.GetInitialLoadingScreen() != null;

        // There is no ship to look at, so the screen stays covered until the level is there.
        SceneObject? cover = booting ? null : GameController.ShowBlankScreen(UIManager.Instance.FadeColour);
        yield return Wait.Until(() => game.state == GameController.State.MainMenu);
        UIManager.Instance.FadeIn(booting ? LoadingScreenFadeSeconds : 0f, () =>
        {
            cover?.Destroy();
            game.DestroyInitialLoadingScreen();
            LevelField level = ChooseLevel();
            GeneratedTrackManager.Instance.SetLevelScene(level);
            UI.Instance.PlayGameWithoutCalibration(level.Meta is not { IsNightLevel: true });
        });
    }
}
