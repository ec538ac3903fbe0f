using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Lets a story task be told, unless it has been. It goes on when the camera has come to rest.</summary>
public sealed class IntroduceTask : WaitingUnit
{
    public ValueInput<QuestID?> Quest { get; } = new("Quest");

    protected override void Begin(Action goOn) => With(
        Quest.FindTask() is { IntroShown: false } task ? task : null,
        goOn,
        untold => QuestManager.DoQuestIntro(untold, () => Ship.WhenCameraRests(goOn)));
}
