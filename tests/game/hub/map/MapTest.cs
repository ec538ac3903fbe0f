using View = Zimbler.Hub.PlanetMenuController.View;

namespace Tests;

/// <summary>The game with its galaxy map, and progress that is put there without playing.</summary>
public abstract class MapTest : GameTest
{
    protected static PlanetMenuController Map => PlanetMenuController.Instance;

    protected static LevelManager Galaxy => LevelManager.Instance;

    /// <summary>System, planet and sector.</summary>
    protected static (int, int, int) Place => (Map.CurrentSector.Planet.SolarSystem.Index, Map.CurrentSector.Planet.Index, Map.CurrentSector.Index);

    protected static PlanetInstance Globe => Map.GetCurrentPlanetInstance(Map.CurrentSector.Planet.Index)!;

    protected static SectorInstance Site => Globe.GetSector(Map.CurrentSector.Index)!;

    protected static float Distance => Vector3.Distance(Map.PlanetMenuCamera.Transform.Position, Globe.Transform.Position);

    protected static void MarkPlayed(IEnumerable<LevelField> levels)
    {
        foreach (LevelField level in levels)
        {
            level.PersistentData.LevelPlayed = true;
            level.PersistentData.LevelComplete = true;
        }
    }

    /// <summary>Boots with the first levels played, and everything open up to the one after them.</summary>
    protected void BootWithPlayed(int levels)
    {
        BootToShip();
        Map.LockPlanet(0, 0);
        MarkPlayed(Galaxy.Levels.Take(levels));
        foreach (Sector sector in Galaxy.Levels.Take(levels + 1).Select(level => level.Sector))
        {
            sector.Planet.PersistentData.PlanetUnlocked = sector.PersistentData.SectorUnlocked = true;
        }
    }

    protected void OpenMap(View view, int planet = 0, int sector = 0)
    {
        Map.SetPlanetAndSector(planet, sector);
        UIManager.Instance.ClearStack();
        PlanetMenuController.Open(attemptSectorUnlock: true, view);
        Settle();
    }

    protected void Settle()
    {
        Player.WaitUntil(() => Map.AcceptsInput);
        Player.Wait(0.3f);
    }

    protected void Press(Key key)
    {
        Player.Press(key);
        Settle();
    }

    protected void Click(Target target)
    {
        Player.Click(target);
        Settle();
    }
}
