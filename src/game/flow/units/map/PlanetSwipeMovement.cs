/*
 * Allows or forbids swiping on the map, for example to allow it again after WaitForQuestInfoPress.
 * Without the map's controller nothing is set.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

public sealed class PlanetSwipeMovement : ActionUnit
{
    public ValueInput<bool> AllowInput { get; } = new("AllowInput");

    protected override void Act()
    {
        if (this.Finds<PlanetMenuController>())
        {
            Map.AllowSwiping = AllowInput.Value;
        }
    }
}
