using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Hides the strip so that nothing but another such step shows it again.</summary>
public sealed class ToggleShipHUD : ActionUnit
{
    public ValueInput<bool> Show { get; } = new("Show");

    protected override void Act()
    {
        if (Show.Value)
        {
            Ship.ShowShipHUD(ShipTaskIcons.VisibilityChanger.Flow);
        }
        else
        {
            Ship.HideShipHUD(ShipTaskIcons.VisibilityChanger.Flow);
        }
    }
}
