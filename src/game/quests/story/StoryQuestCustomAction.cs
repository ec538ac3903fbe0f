namespace Zimbler.Quests;

/// <summary>A step that code supplies. Nothing waits for it.</summary>
public sealed class StoryQuestCustomAction(Action action) : StoryQuestAction
{
    public override void DoAction(Action? callback, object[] parameters)
    {
        action();
        callback?.Invoke();
    }
}
