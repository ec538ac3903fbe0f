namespace Zimbler.StandIns;

/// <summary>Stands in for the galaxy menu: it is never open.</summary>
public static class PlanetMenuController
{
    public static void End()
    {
    }
}
