/*
 * Tracks progress, intro and reward for quests in records keyed by quest ID. After a load,
 * PostLoad waits for the quest data, OnLoadComplete fills in missing records, and a second wait
 * starts the quest manager. In play, AddToQuestProgress raises the count, and CollectQuest or
 * CollectQuestStars claims the reward through TryCollect. Records are altered in place, so the
 * methods that do so set IsDirty themselves.
 */
namespace Zimbler.Data;

public sealed partial class QuestSaveFile
{
    /// <summary>
    /// A quest that overrides its progress answers for itself, and the stored count is then
    /// ignored.
    /// </summary>
    public int GetQuestProgress(Quest quest) =>
        quest is IQuestProgressOverride { UseOverridenValue: true } own ? own.Progress : RecordOf(quest).Progress;

    public bool HasQuestRewardBeenCollected(Quest quest) => RecordOf(quest).RewardCollected;

    public bool GetHasQuestIntroBeenShown(Quest quest) => RecordOf(quest).QuestIntroShown;

    public void SetHasQuestIntroBeenShown(Quest quest, bool shown)
    {
        RecordOf(quest).QuestIntroShown = shown;
        IsDirty = true;
    }

    public void ResetQuestProgress(Quest quest)
    {
        RecordOf(quest).Progress = 0;
        IsDirty = true;
    }

    /// <summary>Counts finished sub-tasks, up to the quest's total, and reports the quest when that completes it.</summary>
    public void AddToQuestProgress(Quest quest, int progress, bool skipped = false)
    {
        if (quest.IsComplete)
        {
            return;
        }

        Quest.QuestUserData record = RecordOf(quest);
        // The sum is made in long so that it cannot wrap past int.MaxValue. A record at 3 that
        // gains 4 towards a total of 5 ends at 5.
        record.Progress = (int)Math.Min((long)record.Progress + progress, quest.GetTotalSubTaskCount);
        IsDirty = true;
        // The quest was incomplete on entry, so being complete here means that this call finished
        // it.
        if (quest.IsComplete)
        {
            ReportCompletion(quest, skipped);
        }
    }

    public void CollectQuest(Quest quest) => TryCollect(quest);

    /// <summary>Pays a complete quest's stars into the wallet, once.</summary>
    public ushort CollectQuestStars(Quest quest)
    {
        if (!TryCollect(quest))
        {
            return 0;
        }

        ushort stars = (ushort)quest.GetStarsAward;
        Wallet.AddStars(stars);
        return stars;
    }

    /// <summary>Makes a record for every quest, and starts the quest manager when all it needs is there.</summary>
    public void OnLoadComplete()
    {
        foreach (Quest quest in QuestDataManager.Instance.AllQuests)
        {
            // TryAdd leaves loaded records alone; only quests without one get a blank.
            m_QuestData.TryAdd(quest.ID, new Quest.QuestUserData());
        }

        SaveWaits.Until(() => GameProgress.Instance.IsValid && LevelManager.Instance.IsInitialized && QuestManager.Instance != null, () =>
        {
            QuestManager.Instance.OnLoadComplete();
            QuestDataValidator.ValidateQuestData("Validate called after data first loaded");
        });
    }

    protected override void PostLoad()
    {
        // Auto quest XP from a save at 0.0.2 or older is dropped.
        if (LoadedVersion <= new VersionAttribute(0, 0, 2))
        {
            m_AutoQuestXPToAward = 0;
        }

        SaveWaits.Until(() => QuestDataManager.Instance.DataValid, OnLoadComplete);
    }

    private static void ReportCompletion(Quest quest, bool skipped)
    {
        var parameters = new Dictionary<string, string>
        {
            ["Mission"] = $"{quest.Name}: {quest.TranslatedSimpleDescriptionWithTagsAndRestrictions(Colour.White)}",
        };
        // Only the first trigger is looked at, and it must have a sector; otherwise the event
        // carries the mission alone.
        if (quest.AppearanceTriggers is [SectorUnlockedAppearanceTrigger { Sector: { } sector }, ..])
        {
            parameters["Sector"] = $"SS {sector.Parent.Parent.Index}, Planet {sector.Parent.Index}, Sector {sector.Index}";
            if (!skipped)
            {
                parameters["RunsToComplete"] = sector.NumberOfRuns.ToString();
            }
        }

        KestraneMetrics.LogEventWithParameters(skipped ? "MissionSkipped" : "MissionComplete", parameters);
    }

    private Quest.QuestUserData RecordOf(Quest quest) => RecordOf(m_QuestData, quest.ID);

    private bool TryCollect(Quest quest)
    {
        // A missing record fails the pattern just as a collected one does, so neither can pay out.
        if (m_QuestData.GetValueOrDefault(quest.ID) is not { RewardCollected: false } record || !quest.IsComplete)
        {
            return false;
        }

        record.CollectReward();
        IsDirty = true;
        return true;
    }
}
