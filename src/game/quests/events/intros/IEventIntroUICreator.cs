namespace Zimbler.Quests;

/// <summary>Stands beside an event, and introduces it to the player.</summary>
public interface IEventIntroUICreator
{
    void ShowEventIntroUI(EventBase liveEvent, Action? callback);
}
