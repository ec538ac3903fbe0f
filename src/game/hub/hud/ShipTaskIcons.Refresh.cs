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

    /// <summary>The story tasks on the strip. The others stand behind them.</summary>
    public int GetAmountReward() => m_AmountReward;

    public void DecreaseAmountReward() => m_AmountReward--;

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
            SlideRight(FirstTaskIndex);
            yield return Wait.Seconds(SecondsBetweenNewTasks);
            ShowTasksFrom(--newTasks);
            m_TaskIcons[0].Animations.Appear();
        }

        m_IsRefreshing = false;
    }

    private void ShowTasksFrom(int first)
    {
        m_AmountReward = 0;
        foreach ((int i, TaskShortcutIcon icon) in m_TaskIcons.Index())
        {
            TaskShortcutData? task = m_ShipTaskPopulator.GetData(first + i);
            icon.SceneObject.SetActive(task != null);
            if (task != null)
            {
                icon.SetData(task, resetAnimations: i > 0 || first == 0);
                m_AmountReward += task.IsExtraTask ? 0 : 1;
            }
        }

        ApplyVisibility();
    }
}
