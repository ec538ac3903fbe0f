namespace Zimbler.Data;

/// <summary>The player's state of one live event.</summary>
[Version(0, 0, 7)]
public sealed class EventUserData : ProgressRecord
{
    [Saved, Version(0, 0, 1)] private bool m_InProgress;
    [Saved, Version(0, 0, 2)] private string m_EventLevelGuids = "";
    [Saved, Version(0, 0, 2)] private int m_PointsCollected;
    [Saved, Version(0, 0, 3)] private int m_CurrentPrizeTier;
    [Saved, Version(0, 0, 4)] private bool m_EventComplete;
    [Saved, Version(0, 0, 5)] private int m_RoomNode = -1;
    [Saved, Version(0, 0, 6)] private int m_LastPointsCollected;
    [Saved, Version(0, 0, 7)] private long m_OccurrenceStart;

    public bool InProgress
    {
        get => m_InProgress;
        set => Set(ref m_InProgress, value);
    }

    /// <summary>The event's levels, as JSON that the event writes and reads.</summary>
    public string EventLevelGuids
    {
        get => m_EventLevelGuids;
        set => Set(ref m_EventLevelGuids, value);
    }

    public int PointsCollected
    {
        get => m_PointsCollected;
        set => Set(ref m_PointsCollected, value);
    }

    public int CurrentPrizeTier
    {
        get => m_CurrentPrizeTier;
        set => Set(ref m_CurrentPrizeTier, value);
    }

    public bool EventComplete
    {
        get => m_EventComplete;
        set => Set(ref m_EventComplete, value);
    }

    public int RoomNode
    {
        get => m_RoomNode;
        set => Set(ref m_RoomNode, value);
    }

    /// <summary>The points that the last summary showed.</summary>
    public int LastPointsCollected
    {
        get => m_LastPointsCollected;
        set => Set(ref m_LastPointsCollected, value);
    }

    /// <summary>When the occurrence began that the rest is about, in ticks. 0 in saves from before it was noted.</summary>
    public long OccurrenceStart
    {
        get => m_OccurrenceStart;
        set => Set(ref m_OccurrenceStart, value);
    }
}
