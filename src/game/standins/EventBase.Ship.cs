namespace Zimbler.Quests;

// Stands in for what an event asks of the ship and its map: nothing there knows of events.
public abstract partial class EventBase
{
    private static void OpenMapAt(Sector sector)
    {
    }
}
