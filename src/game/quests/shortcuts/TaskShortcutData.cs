namespace Zimbler.Quests;

/// <summary>What stands behind an icon of the ship's strip: how far it is, and the scenes of a click and of its collection.</summary>
public abstract class TaskShortcutData
{
    /// <summary>The lower, the earlier. The strip gives it.</summary>
    public int Priority { get; set; }

    public abstract bool IsComplete { get; }

    public abstract bool RewardCollected { get; }

    public abstract bool IntroShown { get; set; }

    public abstract Sprite? Icon { get; }

    public abstract string Identifier { get; }

    public virtual int GetTasksCompleteCount => IsComplete ? 1 : 0;

    public virtual int GetTotalTaskCount => 1;

    /// <summary>Those stand behind the story's tasks.</summary>
    public bool IsExtraTask => Identifier.Contains("Task", StringComparison.Ordinal);

    public bool IsEventTask => Identifier.Contains(EventBase.EventTaskIdentifier, StringComparison.Ordinal);

    protected static ShipHubController Hub => ShipHubController.Instance;

    public abstract void DoClickActions(Action? callback);

    public abstract void DoCollectActions(Action? callback);

    public void OnClick()
    {
        StoryScene.HideStrip();
        DoClickActions(EndIntroSequence);
    }

    public void OnCollect()
    {
        Hub.CollectTask(Identifier);
        StoryScene.HideStrip();
        DoCollectActions(StoryScene.ShowStrip);
    }

    public void EndIntroSequence()
    {
        StoryScene.ShowStrip();
        IntroShown = true;
    }

    protected object[] Counts() => [GetTasksCompleteCount, GetTotalTaskCount];
}
