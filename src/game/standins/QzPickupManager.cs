namespace Zimbler.StandIns;

/// <summary>Stands in for the pickups: there are none.</summary>
public static class QzPickupManager
{
    public static void PausePickups(bool paused)
    {
    }

    public static void PreparePickups()
    {
    }

    public static void ClearPickups()
    {
    }
}
