/*
 * Offers the day's present as a ship task, provided a flow template is set, a reward is waiting
 * and the device's clock is correct.
 */
namespace Zimbler.Quests;

// The day's present waits on the ship's strip.
public sealed partial class DailyRewardEvent
{
    /// <summary>What pays the present and shows it.</summary>
    [Authored] private FlowCallback? m_TaskClickFlowTemplate;

    protected override string TaskIdentifier => $"{EventTaskIdentifier}{ID}";

    public override TaskShortcutData? GetTaskShortcut()
    {
        if (m_TaskClickFlowTemplate == null || !DailyRewardAvailable || !ServerTimeCheck.LocalTimeIsCorrect)
        {
            return null;
        }

        Custom_TaskShortcutData task = MakeTask();
        task.SetOnCollectRewardCallback(() =>
        {
            // The clock may have changed since the task was made, so it is tested again on
            // collecting.
            if (ServerTimeCheck.LocalTimeIsCorrect)
            {
                m_TaskClickFlowTemplate.Copy(null).Callback = RefreshShipTasks;
            }
        });
        return task;
    }
}
