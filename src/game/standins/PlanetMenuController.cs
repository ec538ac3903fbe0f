namespace Zimbler.StandIns;

/// <summary>Stands in for the galaxy menu: it is never open.</summary>
public sealed class PlanetMenuController
{
    public enum View
    {
        None,
        Galaxy,
        Planet,
        Sector,
    }

    public static PlanetMenuController? Instance => null;

    public View CurrentView => View.None;

    public Sector? CurrentSector => null;

    public static void End()
    {
    }
}
