namespace Zimbler.StandIns;

/// <summary>Stands in for the lives: they never run out.</summary>
public static class LivesManager
{
    public static bool HasLives => true;

    public static bool InfiniteLivesActive => true;

    public static void SpendLife()
    {
    }
}
