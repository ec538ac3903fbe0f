using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Takes down the message board or the objective bar, wherever on the stack it lies.</summary>
public sealed class ClosePanel : ActionUnit
{
    protected override void Act() => Panels.FindOnStack(panel => panel is MessageBoardPopup or MainObjectiveProgression)?.PopSelf();
}
