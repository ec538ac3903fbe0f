using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Plays the thanks for a story task and pays it, if that is due. Like a click on its icon, this ends every child flow.</summary>
public sealed class CollectTask : WaitingUnit
{
    public ValueInput<QuestID?> Quest { get; } = new("Quest");

    protected override void Begin(Action goOn) => With(
        Quest.FindTask() is { IsComplete: true } task ? task : null, goOn, done => new Quest_TaskShortcutData(done, null).Collect(goOn));
}
