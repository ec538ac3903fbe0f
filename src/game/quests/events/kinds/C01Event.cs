/*
 * Runs an event on the levels of one special planet, found by its ID; if it is not found, no
 * levels are offered. PlayGame sets the level's scene, fades to white and starts the run from the
 * fade's callback.
 */
namespace Zimbler.Quests;

/// <summary>King Wibbles is chased through levels of his own, and counts what he drops there.</summary>
public sealed class C01Event : EventBase
{
    private const float FadeSeconds = 1f;

    [Authored] private string m_EventPlanetID = "";
    [Authored] private SceneObject[] m_LevelHUDTemplates = [];

    /// <summary>A drop for the HUD's strip.</summary>
    public SceneObject? LevelHUDTemplate => m_LevelHUDTemplates.Length == 0 ? null : m_LevelHUDTemplates[Chance.Range(0, m_LevelHUDTemplates.Length)];

    protected override IEnumerable<LevelField> OfferedLevels => LevelManager.Instance.GetSpecialPlanetByGuid(m_EventPlanetID)?.Levels ?? [];

    public override void PopuplateLevelList() => EventLevelGuids = [.. ShippedLevels().Select(level => level.Guid)];

    public override void IncrementEventPoints() => IncrementEventPoints(GameController.Instance.EventCCurrencyCollected);

    public override void PlayGame(LevelField level)
    {
        if (IsStartingLevel)
        {
            return;
        }

        if (!LivesManager.Instance.HasLives && GameController.Instance.CheckComplete(0, 0, 2))
        {
            UIManager.Instance.Push<LivesPopup>();
            return;
        }

        // Stays true until the fade's callback, so a second call returns early and
        // EventLevelSelectRoomObject can tell a start from a refusal.
        IsStartingLevel = true;
        GeneratedTrackManager.Instance.SetLevelScene(level);
        UIManager.Instance.FadeColour = Colour.White;
        UIManager.Instance.FadeIn(FadeSeconds, () =>
        {
            IsStartingLevel = false;
            AudioControllerNew.Instance.StopMusic();
            GameController.Instance.EventLevel = ID;
            UI.Instance.PlayGame(true);
        });
        // Reached only when a start goes ahead, so a refusal for want of lives does not strike the
        // level off.
        StrikeOff(level);
    }

    protected override void OnEventEnded()
    {
        base.OnEventEnded();
        Wallet.EventCCurrency = 0;
    }
}
