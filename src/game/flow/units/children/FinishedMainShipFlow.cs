using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Tells the hub that the story has had its say, so that the events may have theirs.</summary>
public sealed class FinishedMainShipFlow : ActionUnit
{
    protected override void Act()
    {
        if (Ship != null)
        {
            Ship.MainFlowFinished = true;
        }
    }
}
