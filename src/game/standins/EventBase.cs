namespace Zimbler.StandIns;

/// <summary>Stands in for a live event: it only tells what is saved about it.</summary>
public sealed class EventBase(EventID id)
{
    private readonly string m_Name = $"{id}";

    public string EventName => Texts.Of(LocalisationEnum.Wheel_Guest);

    public Sprite? EventCharacterPortrait => Content.Load<Sprite>("characters/crew/portraits/event_dj");

    public bool EventInProgress => Record.InProgress;

    public bool EventComplete => Record.EventComplete;

    public int CurrentRewardTier => Record.CurrentPrizeTier;

    private EventUserData Record => GameProgress.Instance.GetEventUserData(m_Name);
}
