using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Gives one kind of input on the ship to the player, or takes it.</summary>
public abstract class ShipInputSwitch(Action<ShipHubController> allow, Action<ShipHubController> prevent) : ActionUnit
{
    public ValueInput<bool> AllowInput { get; } = new("AllowInput");

    protected override void Act()
    {
        if (this.Finds<ShipHubController>())
        {
            (AllowInput.Value ? allow : prevent)(Ship);
        }
    }
}
