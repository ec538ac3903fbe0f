namespace Zimbler.Hub;

/// <summary>Lists the strip's tasks: the new ones first, then those that the player knows, in the order that was saved.</summary>
public sealed class ShipTaskPopulator : Component
{
    private readonly List<TaskShortcutData> m_CurrentTasks = [];
    private readonly List<string> m_TaskOrder = [];

    [Authored] private TaskShortcutIcons m_Icons = null!;

    /// <summary>How many the last refresh did not find in the saved order.</summary>
    public int NewTasks { get; private set; }

    public TaskShortcutData? GetData(int index) => m_CurrentTasks.ElementAtOrDefault(index);

    /// <summary>As many from there on as have room. The last place is for the one that is awaited, if it would not be seen.</summary>
    public TaskShortcutData[] GetShown(int first, int room, string? awaited)
    {
        TaskShortcutData[] shown = [.. m_CurrentTasks.Skip(first).Take(room)];
        if (m_CurrentTasks.Skip(first + room).FirstOrDefault(task => task.Identifier == awaited) is { } unseen)
        {
            shown[^1] = unseen;
        }

        return shown;
    }

    public void Refresh()
    {
        m_CurrentTasks.Clear();
        m_CurrentTasks.AddRange(QuestManager.Instance.GetActiveStoryQuests()
            .Where(quest => quest is { StoryData: not null, IntroShown: true })
            .Select(quest => new Quest_TaskShortcutData(quest, m_Icons.GetSprite(quest.StoryData!.Icon))));
        m_CurrentTasks.AddRange(QuestManager.Instance.GetAdditionalTaskShortcuts().Where(task => !ShipHubController.Instance.HasTaskBeenCollected(task.Identifier)));

        m_TaskOrder.Clear();
        QuestSaveFile.Instance.GetTaskOrder(m_TaskOrder);
        NewTasks = 0;
        foreach (TaskShortcutData task in Enumerable.Reverse(m_CurrentTasks))
        {
            task.Priority = m_TaskOrder.IndexOf(task.Identifier) is >= 0 and int place ? place : -++NewTasks;
        }

        m_CurrentTasks.Sort((one, other) => one.Priority.CompareTo(other.Priority));
        if (NewTasks > 0 || m_CurrentTasks.Count != m_TaskOrder.Count)
        {
            QuestSaveFile.Instance.SetTaskOrder(m_CurrentTasks.Select(task => task.Identifier));
        }
    }
}
