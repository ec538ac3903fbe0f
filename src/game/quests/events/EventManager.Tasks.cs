/*
 * Builds the shortcuts afresh at each enumeration: first those of the running events, then at most
 * one for the nearest event that IsComingSoon lets through. Clicking that last one clears
 * ShowComingSoonTask, so the next enumeration leaves it out.
 */
namespace Zimbler.Quests;

// The events' icons on the ship's strip.
public sealed partial class EventManager
{
    private static readonly TimeSpan s_AnnouncedAhead = TimeSpan.FromDays(4);

    /// <summary>One for each event that runs and has something to show, then one for the next to come.</summary>
    public IEnumerable<TaskShortcutData> GetCurrentEventTaskIcons()
    {
        // An event whose time is up stays in CurrentEvents until EndEvent is called, so its icon
        // has to be held back here.
        foreach (EventBase running in CurrentEvents.Where(liveEvent => liveEvent.ShouldBeActive))
        {
            if (running.GetTaskShortcut() is { } task)
            {
                yield return task;
            }
        }

        if (ShowComingSoonTask && m_Events.Where(IsComingSoon).MinBy(liveEvent => liveEvent.TimeUntilNextEvent) is { } next)
        {
            yield return GetComingSoonTask(next);
        }
    }

    public TaskShortcutData GetComingSoonTask(EventBase liveEvent)
    {
        var task = new Custom_TaskShortcutData(m_QuestIconPriority, liveEvent.EventCharacterPortrait, "ComingSoonEvent");
        task.AddCollectionAction(new StoryQuestCustomAction(() =>
        {
            UIManager.Instance.Push<ComingSoonEventPopup>()?.Setup(liveEvent);
            ShowComingSoonTask = false;
        }));
        return task;
    }

    /// <summary>
    /// An event without data reports 0 ticks and is left out. One that starts in three days passes,
    /// one in five does not.
    /// </summary>
    private static bool IsComingSoon(EventBase liveEvent) =>
        liveEvent is { EventInProgress: false, ShouldBeActive: false, TimeUntilNextEvent.Ticks: > 0 } && liveEvent.TimeUntilNextEvent <= s_AnnouncedAhead;
}
