namespace Zimbler.Hub;

/// <summary>Stands in for the ship: a view of the hero on a hill, from which he is sent down to one level after the other.</summary>
public sealed partial class ShipHubController : SceneSingleton<ShipHubController>
{
    private const float LeavingSeconds = 0.25f;

    /// <summary>Off until the player comes aboard: this scene loads while a level's summary still shows.</summary>
    [Authored] private SceneObject m_Backdrop = null!;
    [Authored] private CharacterHandler m_Zimbler = null!;
    [Authored] private StandardShaderSettings m_Lighting = null!;
    [Authored] private AudioControllerNew.AmbientClip m_Music = new();

    private bool m_IsLeaving;

    /// <summary>Who owns the player's input.</summary>
    public enum StatesController
    {
        Ship,
        Settings,
        Planet,
    }

    public StatesController CurrentStatesController { get; set; }

    private static LevelField[] ShippedLevels => [.. LevelManager.Instance.Levels.Where(level => level.Meta is { IsShipped: true })];

    public void StartShipHUD()
    {
        if (ZimblerGame.AskedLevel is { } name)
        {
            StartRoutine(GoStraightDown(name));
            return;
        }

        StandardShaderController.Instance.Settings = m_Lighting;
        SetZimblerToCurrentOutfit();
        m_Backdrop.SetActive(true);
        AudioControllerNew.Instance.PlayMusic(m_Music);
        UIManager.Instance.Push<ShipHUD>();
        UIManager.Instance.Push<WipeTransition>();
    }

    public void SetZimblerToCurrentOutfit() => m_Zimbler.ChangeItem(CharacterManager.Instance.CurrentCharacter.CurrentCostume, null);

    public void UpdateShipHUD()
    {
    }

    /// <summary>The first level that was never finished; when there is none, they take turns.</summary>
    public void PlayNextLevel()
    {
        if (m_IsLeaving)
        {
            return;
        }

        m_IsLeaving = true;
        AudioControllerNew.Instance.StopMusic();
        LevelField[] levels = ShippedLevels;
        LevelField next = levels.FirstOrDefault(level => !level.PersistentData.LevelPlayed)
            ?? levels[(Array.IndexOf(levels, GameController.Instance.CurrentLevelField) + 1) % levels.Length];
        UIManager.Instance.FadeIn(LeavingSeconds, () => SendDown(next, UI.Instance.PlayGame));
    }

    private static void SendDown(LevelField level, Action<bool> play)
    {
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
