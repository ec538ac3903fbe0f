/*
 * Sets the map's planet and sector as far as the view needs them, then changes the screen and
 * opens the map there. The controller gets the continuation, so the path goes on when it calls
 * that.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Opens the map on a planet or a sector.</summary>
public sealed class FocusOnSector() : WaitingUnit("In", "Out")
{
    public ValueInput<int> Planet { get; } = new("Planet");

    public ValueInput<int> Sector { get; } = new("Sector");

    public ValueInput<PlanetMenuController.View> View { get; } = new("View", PlanetMenuController.View.Planet);

    public ValueInput<bool> AttemptSectorUnlock { get; } = new("Attempt Sector Unlock");

    protected override void Begin(Action goOn)
    {
        // The Sector view sets both numbers, planet first. The Planet view ignores Sector, and any
        // other view leaves the map's present choice as it is.
        if (View.Value is PlanetMenuController.View.Planet or PlanetMenuController.View.Sector)
        {
            Map.SetPlanet(Planet.Value);
        }

        if (View.Value == PlanetMenuController.View.Sector)
        {
            Map.SetSector(Sector.Value);
        }

        ChangeScreen(() =>
        {
            Panels.ClearStack();
            PlanetMenuController.Open(AttemptSectorUnlock.Value, View.Value, goOn);
        });
    }
}
