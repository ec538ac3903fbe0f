namespace Zimbler.StandIns;

/// <summary>Stands in for a live event: it only tells what is saved about it.</summary>
public sealed class EventBase(EventID id)
{
    private readonly string m_Name = $"{id}";

    public bool EventInProgress => Record.InProgress;

    public bool EventComplete => Record.EventComplete;

    public int CurrentRewardTier => Record.CurrentPrizeTier;

    private EventUserData Record => GameProgress.Instance.GetEventUserData(m_Name);
}
