namespace Zimbler.Lifecycle;

// Puts the summary of a finished run together. All that it shows is saved by now, but for the mission's star.
public sealed partial class GameController
{
    public LevelSummaryPanel? LevelSummaryScreen { get; private set; }

    /// <summary>The hero has reached the beam.</summary>
    public void StartLevelSummaryUI(bool menuAutomatically)
    {
        if (UIManager.Instance == null)
        {
            return;
        }

        UIManager.Instance.ClearStack();
        LevelSummaryPanel panel = LevelSummaryScreen = UIManager.Instance.Push<LevelSummaryPanel>()!;
        LevelField.LevelUserData? record = CurrentLevelField?.PersistentData;

        CollectableSummaryState found = Queue<CollectableSummaryState>(panel.CollectableUIPanel);
        found.SetupCurrencyB(record?.ZimbleBeansCollectedCount ?? 0, ZimbleBeansPeristentCount, CurrentLevelField?.ZimbleBeansInLevel ?? 0);
        found.SetupCoins(CoinsCollected, firstSetUp: true);
        found.SetupSecretRoutes(record?.SecretRoutesCollectedCount ?? 0, SecretRoutesPeristentCount, CurrentLevelField?.SecretRoutesInLevel ?? 0);

        ScoreManager scores = Hero.ScoreManager;
        Queue<ScoreSummaryState>(panel.ScoreUIPanel).SetupScore(scores.LevelScore, highScore: scores.LevelScore > scores.LevelHighScore);
        Queue<OutfitSummaryState>(panel.OutfitUIPanel);

        // Set up even when it is not played: its page must forget what an earlier summary showed.
        EventBase[] running = EventManager.Instance.CurrentEvents;
        var events = new EventSummaryState();
        events.InitialiseState(panel, panel.EventUIPanel);
        events.SetupEvents(EventLevel == EventID.None ? running : Array.FindAll(running, liveEvent => liveEvent.ID == EventLevel));
        if (running.Length > 0)
        {
            LevelSummaryManager.Instance.AddSummaryState(events);
        }

        Queue<MissionSummaryState>(panel.MissionUIPanel);
        panel.MenuAutomatically(menuAutomatically || LevelManager.Instance.IsSpecialLevel(CurrentLevelField));

        T Queue<T>(LevelSummaryUIPanel page)
            where T : LevelSummaryState, new()
        {
            var step = new T();
            step.InitialiseState(panel, page);
            LevelSummaryManager.Instance.AddSummaryState(step);
            return step;
        }
    }

    public void ShowLevelSummaryPopup() => LevelSummaryManager.Instance.BeginSummary();
}
