namespace Zimbler.StandIns;

// The ways into a level that need no map.
public sealed partial class MainFlow
{
    private const float LeavingSeconds = 0.25f;

    private bool m_IsLeaving;

    /// <summary>When the game was started with a level's name, goes there in place of showing the ship.</summary>
    public bool GoesStraightDown()
    {
        if (ZimblerGame.AskedLevel is { } name)
        {
            StartRoutine(GoStraightDown(name));
        }

        return ZimblerGame.AskedLevel != null;
    }

    /// <summary>The first level that was never finished; when there is none, they take turns.</summary>
    public void PlayNextLevel()
    {
        if (m_IsLeaving)
        {
            return;
        }

        m_IsLeaving = true;
        StopAllRoutines();
        AudioControllerNew.Instance.StopMusic();
        LevelField[] levels = [.. LevelManager.Instance.Levels.Where(level => level.Meta is { IsShipped: true })];
        LevelField next = levels.FirstOrDefault(level => !level.PersistentData.LevelPlayed)
            ?? levels[(Array.IndexOf(levels, GameController.Instance.CurrentLevelField) + 1) % levels.Length];
        UIManager.Instance.FadeIn(LeavingSeconds, () => SendDown(next, UI.Instance.PlayGame));
    }

    private static void SendDown(LevelField level, Action<bool> play)
    {
        Hub.ShipCamera.SceneObject.SetActive(false);
        GeneratedTrackManager.Instance.SetLevelScene(level);
        play(level.Meta is not { IsNightLevel: true });
    }

    private static IEnumerator<Wait> GoStraightDown(string name)
    {
        // The screen stays covered until the level is there. The boot's fade has to end first, or this one would drop its callback.
        SceneObject? cover = InitialLoadingScreen.Instance != null ? null : GameController.ShowBlankScreen(UIManager.Instance.FadeColour);
        yield return Wait.Until(() => InitialLoadingScreen.Instance == null && GameController.Instance.state == GameController.State.MainMenu);
        UIManager.Instance.FadeIn(0f);
        cover?.Destroy();
        SendDown(CourseLevels.Find(name) ?? LevelManager.Instance.Levels.First(), UI.Instance.PlayGameWithoutCalibration);
    }
}
