namespace Zimbler.Hub;

// Binding the tasks to the icons. New tasks come in one at a time.
public sealed partial class ShipTaskIcons
{
    private const float RefreshDelay = 0.1f;
    private const float SecondsBetweenNewTasks = 0.25f;

    [Authored] private ShipTaskPopulator m_ShipTaskPopulator = null!;

    private Routine? m_Entrance;
    private float m_RefreshTasksDelay;
    private bool m_RefreshTaskIcons;
    private bool m_IsRefreshing;
    private bool m_ServerTimeCorrectLastRefresh;
    private int m_AmountReward;
    private string? m_AwaitedTask;

    /// <summary>The story tasks on the strip. The others stand behind them.</summary>
    public int GetAmountReward() => m_AmountReward;

    public void DecreaseAmountReward() => m_AmountReward--;

    /// <summary>Where a task stands that is in front of its group: the story's, or the others.</summary>
    public int PlaceInFront(TaskShortcutData task) => FirstTaskIndex + (task.IsExtraTask ? m_AmountReward : 0);

    /// <summary>It is done a moment after the strip shows. A request during a refresh is dropped.</summary>
    public void RefreshTaskIcons() => m_RefreshTaskIcons |= !m_IsRefreshing;

    public void RefreshTaskIconsInstant()
    {
        (m_RefreshTaskIcons, m_IsRefreshing) = (false, true);
        EnsureTaskIconsExist();
        m_ShipTaskPopulator.Refresh();
        m_ServerTimeCorrectLastRefresh = ServerTimeCheck.LocalTimeIsCorrect;
        StopRoutine(m_Entrance);
        m_Entrance = StartRoutine(BringIn(m_ShipTaskPopulator.NewTasks));
    }

    protected override void OnFrame()
    {
        if (AreIconsVisible && ServerTimeCheck.LocalTimeIsCorrect != m_ServerTimeCorrectLastRefresh)
        {
            RefreshTaskIcons();
        }

        m_RefreshTasksDelay = TakesClicks && m_RefreshTaskIcons && !m_IsRefreshing ? m_RefreshTasksDelay + Time.DeltaTime : 0f;
        if (m_RefreshTasksDelay > RefreshDelay)
        {
            RefreshTaskIconsInstant();
        }
    }

    private IEnumerator<Wait> BringIn(int newTasks)
    {
        ShowTasksFrom(newTasks);
        while (newTasks > 0)
        {
            SlideRight(PlaceInFront(m_ShipTaskPopulator.GetData(newTasks - 1)!));
            yield return Wait.Seconds(SecondsBetweenNewTasks);
            ShowTasksFrom(--newTasks);
            m_TaskIcons[0].Animations.Appear();
        }

        m_IsRefreshing = false;
    }

    private void ShowTasksFrom(int first)
    {
        m_AmountReward = 0;
        TaskShortcutData[] tasks = m_ShipTaskPopulator.GetShown(first, m_TaskIcons.Length, m_AwaitedTask);

        // Each goes in front of its group, so the last comes first.
        for (int i = m_TaskIcons.Length - 1; i >= 0; i--)
        {
            m_TaskIcons[i].SceneObject.SetActive(i < tasks.Length);
            if (i < tasks.Length)
            {
                m_TaskIcons[i].SetData(tasks[i], resetAnimations: i > 0 || first == 0);
                m_AmountReward += tasks[i].IsExtraTask ? 0 : 1;
            }
        }

        ApplyVisibility();
    }
}
