namespace Zimbler.Quests;

// The event's icon on the ship's strip.
public abstract partial class EventBase
{
    /// <summary>How the identifier of every event's icon begins.</summary>
    public const string EventTaskIdentifier = "EventTask";

    /// <summary>The guest calls for a click, and says what he is here for.</summary>
    public virtual TaskShortcutData? GetTaskShortcut() => MakeTask($"{EventTaskIdentifier}{(int)m_EventID}");

    /// <summary>Its icon is ready to collect from the start, so that is when the line is spoken.</summary>
    protected Custom_TaskShortcutData MakeTask(string identifier)
    {
        var task = new Custom_TaskShortcutData(EventManager.Instance.QuestIconPriority, m_EventCharacterPortrait, identifier);
        task.AddCollectionAction(new StoryQuestCharacterDialogue(m_NarrativeCharacter, TaskIconClickText));
        return task;
    }

    protected static void RefreshShipTasks()
    {
        if (ShipHubController.Instance != null)
        {
            ShipHubController.Instance.ForceRefreshQuests();
        }
    }
}
