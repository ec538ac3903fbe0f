namespace Zimbler.Quests;

/// <summary>A live event's schedule, in UTC, and its prize tiers. All times are ticks.</summary>
[JsonVersion("EventData.v1")]
public sealed class EventData : IValidatable
{
    private string? m_EventID;
    private DateTime m_StartTime;
    private TimeSpan m_Duration;
    private bool m_Repeatable;
    [GteInt(0)] private int m_DaysBetweenRepeats;
    [NotNull(Elements = true), MinSize(1)] private EventRewardData[]? m_RewardData;
    [NonSerialized] private (string? Text, EventID ID) m_ReadID;

    /// <summary>None for a text that is not exactly the name of an event.</summary>
    public EventID EventID
    {
        get
        {
            // Rooms and panels ask in every frame.
            if (!ReferenceEquals(m_ReadID.Text, m_EventID))
            {
                m_ReadID = (m_EventID, Enum.TryParse(m_EventID, out EventID id) && Enum.GetName(id) == m_EventID ? id : EventID.None);
            }

            return m_ReadID.ID;
        }
    }

    public EventRewardData[] RewardData => m_RewardData ?? [];

    /// <summary>When the latest occurrence began. Ahead of now only before the first.</summary>
    public long TimeLastStart => m_StartTime.Ticks + (Period == 0 ? 0 : (Time.UtcNow.Ticks - m_StartTime.Ticks) / Period * Period);

    /// <summary>When the occurrence before this one was over.</summary>
    public long PreviousEnd => m_Repeatable ? TimeLastStart - m_DaysBetweenRepeats * TimeSpan.TicksPerDay : 0;

    /// <summary>Negative before the occurrence has begun, 0 after it.</summary>
    public long TimeLeftOfCurrentEvent
    {
        get
        {
            // First the start: the clock goes on between the two.
            long start = TimeLastStart;
            long elapsed = Time.UtcNow.Ticks - start;
            return elapsed < 0 ? elapsed : Math.Max(0, m_Duration.Ticks - elapsed);
        }
    }

    public long TimeUntilNextEvent => (m_Repeatable ? TimeLastStart + Period : long.MaxValue) - Time.UtcNow.Ticks;

    public bool EventShouldBeActive => TimeLeftOfCurrentEvent > 0;

    /// <summary>From one start to the next; 0 for an event that does not come back.</summary>
    private long Period => m_Repeatable ? m_Duration.Ticks + m_DaysBetweenRepeats * TimeSpan.TicksPerDay : 0;

    public void Validate(ValidationResultBuilder result)
    {
        if (EventID == EventID.None)
        {
            result.LogError($"[EventData] \"{m_EventID}\" is the name of no event");
        }
        if (m_Duration <= TimeSpan.Zero)
        {
            result.LogError("[EventData] An event needs a duration");
        }
    }

    public override string ToString() => EventID.ToString();
}
