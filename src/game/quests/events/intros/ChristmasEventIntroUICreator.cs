namespace Zimbler.Quests;

/// <summary>The winter holiday has an intro of its own.</summary>
public sealed class ChristmasEventIntroUICreator : Component, IEventIntroUICreator
{
    public void ShowEventIntroUI(EventBase liveEvent, Action? callback) => UIManager.Instance.Push<ChristmasEventIntroPopup>()?.Initialise(callback);
}
