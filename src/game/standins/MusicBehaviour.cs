namespace Zimbler.StandIns;

/// <summary>Stands in for the player of the menus' music: it has nothing to play.</summary>
public static class MusicBehaviour
{
    public static void QueueNothing()
    {
    }

    public static void PauseMusic(bool paused)
    {
    }
}
