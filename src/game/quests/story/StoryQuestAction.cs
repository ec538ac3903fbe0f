namespace Zimbler.Quests;

/// <summary>One step of a task's scene on the ship.</summary>
public abstract class StoryQuestAction
{
    /// <param name="callback">Starts the next step.</param>
    /// <param name="parameters">Values for a speaker's line: how much of the task is done, and of how much.</param>
    public abstract void DoAction(Action? callback, object[] parameters);
}
