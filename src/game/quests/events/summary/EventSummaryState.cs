namespace Zimbler.Quests;

/// <summary>The summary's step that counts what the run has earned for each event. If none has earned anything, it passes unseen.</summary>
public sealed class EventSummaryState : LevelSummaryState
{
    private UIEventSummaryPanel Page => (UIEventSummaryPanel)m_LevelSummaryUIPanel;

    public override void InitialiseState(LevelSummaryPanel summaryPanel, LevelSummaryUIPanel summaryUIPanel)
    {
        base.InitialiseState(summaryPanel, summaryUIPanel);
        Array.ForEach(Page.UIEventDisplays, display => display.SceneObject.SetActive(false));
    }

    public void SetupEvents(EventBase[] events)
    {
        var earners = events.Where(liveEvent => liveEvent.DisplayOnLevelSummary && liveEvent.UserData.LastPointsCollected > 0);
        foreach ((EventBase liveEvent, UIEventDisplay display) in earners.Zip(Page.UIEventDisplays))
        {
            display.SceneObject.SetActive(true);
            display.Setup(liveEvent, Page.TotalTimePerEvent);
        }
    }

    public override IEnumerator<Wait> StateUpdate() => EndAfter(Page.ShownDisplays.Count * Page.TotalTimePerEvent);
}
