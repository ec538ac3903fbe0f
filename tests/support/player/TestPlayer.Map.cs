namespace Tests;

// The road from the ship to a level.
public sealed partial class TestPlayer
{
    public void OpenMap()
    {
        Click("Navigation Machine");
        WaitUntil(() => PlanetMenuController.Instance.AcceptsInput);
    }

    /// <summary>Opens the map, and starts the next level of the sector that it shows or, when all are played, the first.</summary>
    public void GoDown()
    {
        // A second click would land on the map, and choose for him.
        (float? doubleClicks, DoubleClicksAfter) = (DoubleClicksAfter, null);
        OpenMap();
        PlanetMenuController map = PlanetMenuController.Instance;
        Sector sector = map.CurrentSector;
        int next = sector.FirstOrDefault(level => !level.PersistentData.LevelPlayed)?.Index ?? 0;
        LevelInstance token = map.GetCurrentPlanetInstance(sector.Planet.Index)!.GetSector(sector.Index)!.GetLevel(next)!;
        Click(token);
        DoubleClicksAfter = doubleClicks;
        Click(token);
    }

    /// <summary>One key or click that brings the map nearer to showing this sector's levels.</summary>
    public void StepTowards(Sector sector)
    {
        PlanetMenuController map = PlanetMenuController.Instance;
        Sector shown = map.CurrentSector;
        PlanetInstance globe = map.GetCurrentPlanetInstance(shown.Planet.Index)!;
        bool showsGalaxy = map.CurrentView == PlanetMenuController.View.Galaxy;
        if (shown.Planet != sector.Planet)
        {
            Press(!showsGalaxy ? Key.Escape : shown.Planet.Index < sector.Planet.Index ? Key.Right : Key.Left);
        }
        else if (showsGalaxy)
        {
            Click(globe);
        }
        else if (shown != sector)
        {
            Press(shown.Index < sector.Index ? Key.Right : Key.Left);
        }
        else
        {
            Click(globe.GetSector(sector.Index)!);
        }
    }
}
