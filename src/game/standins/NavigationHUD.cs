/*
 * Passes the player's presses on the map to PlanetMenuController and shows or hides its own parts
 * when told. InitialSetup resets the panel and hands it to Map.Begin; from then on
 * ShowLevelDetails picks the level that the play button starts. News of planets, sectors and
 * teleports is ignored.
 */
namespace Zimbler.Hub;

/// <summary>Stands in for the map's panel: a way back and a play button.</summary>
public sealed class NavigationHUD : UIPanel, IBackButtonHandler
{
    [Authored] private SceneObject m_HUD = null!;
    [Authored] private SceneObject m_PlayButton = null!;
    [Authored] private SceneObject m_DisabledControlsPanel = null!;

    private LevelField? m_Level;

    private static PlanetMenuController Map => PlanetMenuController.Instance;

    public void InitialSetup(bool attemptSectorUnlock, PlanetMenuController.View startingView, Action? callback)
    {
        ToggleHUD(true);
        // Done before Map.Begin, so that a level shown from there is not hidden again.
        HideLevelDetails();
        Map.Begin(this, attemptSectorUnlock, startingView, callback);
    }

    public void ShowLevelDetails(LevelField level)
    {
        // Stored before the button appears, so a press has a level to play. HideLevelDetails hides
        // the button but leaves this value.
        m_Level = level;
        m_PlayButton.SetActive(true);
    }

    public void HideLevelDetails() => m_PlayButton.SetActive(false);

    public void ToggleHUD(bool shown) => m_HUD.SetActive(shown);

    public void DisableAllInput(bool disabled) => m_DisabledControlsPanel.SetActive(disabled);

    [Callable]
    public void PlayCurrentlySelectedLevel() => StartRoutine(Map.PlayLevel(m_Level));

    [Callable]
    public void OnBack()
    {
        // A press is dropped, not queued, while the map takes no input.
        if (Map.AcceptsInput)
        {
            Map.BackButton();
        }
    }

    /// <summary>
    /// Calls back at once without waiting for a click, so a caller that waits for the answer is not
    /// left hanging.
    /// </summary>
    public void WaitForQuestIconClick(bool showQuestsOnPress, Action? callback) => callback?.Invoke();

    /// <summary>
    /// No reward is shown, and the amounts are not used; only the callback matters to the caller's
    /// sequence.
    /// </summary>
    public void ShowXPReward(int startAmount, int amountToAdd, int startLevel, Action? callback) => callback?.Invoke();

    public void PlanetUnlockedUI(PlanetInstance planet, SectorInstance sector)
    {
    }

    public void PlanetLockedUI()
    {
    }

    public void OnPlanetChanged()
    {
    }

    public void OnSectorChanged()
    {
    }

    public void OnLevelChanged()
    {
    }

    public void PlayZimblerTeleport()
    {
    }

    public void PlayStellarOnTeleport()
    {
    }

    public void DoNoInfo()
    {
    }

    public void SetUIInput(bool allowed)
    {
    }
}
