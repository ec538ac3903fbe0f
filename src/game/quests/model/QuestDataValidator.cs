/*
 * Goes through the quests and reports rescues that disagree with their level, quests whose
 * restrictions were not filled in, and quests with more restrictions than the UI can show.
 * ValidateQuestData runs the loop and writes to the log. ValidateRescueCharacter checks a single
 * rescue and reports to the metrics instead, with the caller's message attached.
 */
namespace Zimbler.Quests;

/// <summary>The checks that run once quests and progress have both been loaded. They report, and repair no progress.</summary>
public static class QuestDataValidator
{
    private static readonly string[] s_Rescues = ["101", "102", "103"];

    public static void ValidateQuestData(string failMessage)
    {
        var unloaded = new List<Quest>();
        foreach (var quest in QuestDataManager.Instance.AllQuests)
        {
            if (quest is QuestCompleteSpecificLevel rescue && IsRescue(quest))
            {
                ValidateRescueCharacter(rescue, failMessage);
            }
            // This must come before the check of RestrictionProblem: until OnPostLoad has run,
            // Restrictions is empty and the count would be too low.
            if (!quest.HasBeenLoaded)
            {
                unloaded.Add(quest);
                quest.OnPostLoad();
            }
            if (quest.RestrictionProblem is { } problem)
            {
                Logger.Error(problem);
            }
        }
        if (unloaded.Count > 0)
        {
            Logger.Error($"{unloaded.Count} quests failed to load properly : {string.Concat(unloaded.Select(quest => $"{quest}, "))}");
        }
    }

    public static bool IsRescue(Quest quest) => s_Rescues.Contains(quest.Name);

    /// <summary>A rescue must be complete exactly when its level has been played.</summary>
    public static void ValidateRescueCharacter(QuestCompleteSpecificLevel quest, string customFailMessage)
    {
        var played = quest.LevelToComplete.GetLevel(LevelManager.Instance)?.PersistentData.LevelPlayed;
        // Null, as when the level isn't found, leaves nothing to compare. A played level needs a
        // complete quest. An unplayed one needs a quest neither complete nor collected, so a
        // collected reward is reported there even if the progress falls short of the total.
        if (played == null || (played.Value ? quest.IsComplete : !quest.IsComplete && !quest.RewardCollected))
        {
            return;
        }
        KestraneMetrics.LogEventWithParameters("Quest failed validation", new Dictionary<string, string>
        {
            ["Quest Info"] = $"Name = {quest.Name}, Complete = {quest.IsComplete}, Available = {quest.QuestIsAvailable}, "
                + $"Reward Collected = {quest.RewardCollected}",
            ["Fail Message"] = played.Value
                ? "Level is complete but the quest isn't - completing the level should have completed quest"
                : $"Quest should be incomplete, but IsComplete = {quest.IsComplete} and RewardCollected = {quest.RewardCollected}",
            ["Custom Message"] = customFailMessage,
        });
    }
}
