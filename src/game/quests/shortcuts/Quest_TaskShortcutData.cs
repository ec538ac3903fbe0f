namespace Zimbler.Quests;

/// <summary>A story task on the strip. It is made anew at every refresh: all that it knows is in the quest's record.</summary>
public sealed class Quest_TaskShortcutData(Quest quest, Sprite? icon) : TaskShortcutData
{
    private readonly ActionChain m_ActionChain = new();

    private Action? m_Collected;

    public Quest Quest => quest;

    public override Sprite? Icon => icon;

    public override string Identifier => quest.ID;

    public override bool IsComplete => quest.IsComplete;

    public override bool RewardCollected => quest.RewardCollected;

    public override bool IntroShown { get => quest.IntroShown; set => quest.IntroShown = value; }

    public override int GetTasksCompleteCount => quest.GetCompleteSubTaskCount;

    public override int GetTotalTaskCount => quest.GetTotalSubTaskCount;

    public override void DoClickActions(Action? callback) => m_ActionChain.Play(quest.StoryData?.ClickActions, Counts, callback);

    /// <summary>Never calls back: every way out shows the strip by itself.</summary>
    public override void DoCollectActions(Action? callback)
    {
        if (CheckCollectable())
        {
            StoryScene.HideStrip();
            m_ActionChain.Play(quest.StoryData?.CollectionActions, null, Pay);
        }
    }

    /// <summary>For the story, which collects without an icon. Calls back when the reward has been seen, or refused.</summary>
    public void Collect(Action callback)
    {
        m_Collected = callback;
        OnCollect();
    }

    private void Finish()
    {
        Hub.RedoLevelCheckFlow();
        Leave();
    }

    private void Leave()
    {
        StoryScene.ShowStrip();
        m_Collected?.Invoke();
    }

    private bool CheckCollectable()
    {
        if (IsComplete && !RewardCollected)
        {
            return true;
        }

        Logger.Error($"Can't collect a quest that is incomplete or already has reward collected. Quest = {quest.Name}");
        Leave();
        return false;
    }

    private void Pay()
    {
        if (!CheckCollectable())
        {
            return;
        }

        if (quest.StoryData?.Reward is { } reward)
        {
            reward.Purchase(MarkCollected, Leave, "", save: true);
        }
        else
        {
            MarkCollected(null);
        }
    }

    // As the purchase's success step, this is in one save with the prize.
    private void MarkCollected(StoreItem? reward)
    {
        QuestSaveFile.Instance.CollectQuest(quest);
        KestraneSaveFile.Instance.Save();
        if (reward != null)
        {
            reward.ShowSuccessPopup(Finish);
        }
        else
        {
            Finish();
        }

        Hub.ForceRefreshQuests();
    }
}
