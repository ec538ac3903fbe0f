namespace Zimbler.Quests;

// The event's icon on the ship's strip.
public abstract partial class EventBase
{
    /// <summary>How the identifier of every event's icon begins.</summary>
    public const string EventTaskIdentifier = "EventTask";

    protected virtual string TaskIdentifier => $"{EventTaskIdentifier}{(int)m_EventID}";

    /// <summary>The guest calls for a click, and says what he is here for.</summary>
    public virtual TaskShortcutData? GetTaskShortcut() => MakeTask();

    /// <summary>Its icon is ready to collect from the start, so that is when the line is spoken.</summary>
    protected Custom_TaskShortcutData MakeTask()
    {
        var task = new Custom_TaskShortcutData(EventManager.Instance.QuestIconPriority, m_EventCharacterPortrait, TaskIdentifier);
        task.AddCollectionAction(new StoryQuestCharacterDialogue(m_NarrativeCharacter, TaskIconClickText));
        return task;
    }

    /// <summary>To a player who has stayed aboard since he last collected it.</summary>
    protected void OfferTaskAgain()
    {
        if (EventInProgress && ShipHubController.Instance != null)
        {
            ShipHubController.Instance.OfferTaskAgain(TaskIdentifier);
        }
    }

    protected static void RefreshShipTasks()
    {
        if (ShipHubController.Instance != null)
        {
            ShipHubController.Instance.ForceRefreshQuests();
        }
    }
}
