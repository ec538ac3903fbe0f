/*
 * Pairs a backend reply with a deadline. Await registers an object from the pool and hands out its
 * m_Arrive. Whichever comes first, Arrive or EndOverdue, takes the object out of s_Awaited, and
 * that removal decides who calls back, so a late reply is dropped.
 */
namespace Zimbler.Online;

/// <summary>A reply that somebody waits for, until it is in or its time is up. It then serves the next request.</summary>
internal sealed class PendingReply
{
    private static readonly List<PendingReply> s_Awaited = [];
    private static readonly Stack<PendingReply> s_Free = [];

    private readonly Action<BackendReply> m_Arrive;
    private Action<BackendReply> m_OnSuccess = null!;
    private Action<BackendReply> m_OnError = null!;
    private double m_Deadline;

    private static bool s_Watched;

    static PendingReply() => World.OnReset(() =>
    {
        s_Awaited.Clear();
        s_Watched = false;
    });

    private PendingReply() => m_Arrive = Arrive;

    /// <summary>Returns what the backend must call with its reply.</summary>
    public static Action<BackendReply> Await(Action<BackendReply> onSuccess, Action<BackendReply> onError, double seconds)
    {
        if (!s_Free.TryPop(out PendingReply? pending))
        {
            pending = new PendingReply();
        }

        (pending.m_OnSuccess, pending.m_OnError, pending.m_Deadline) = (onSuccess, onError, Time.PreciseRealSeconds + seconds);
        s_Awaited.Add(pending);
        if (!s_Watched)
        {
            s_Watched = true;
            TimeUtils.RunUpdate(EndOverdue);
        }

        return pending.m_Arrive;
    }

    private static bool EndOverdue()
    {
        // Runs backwards so that RemoveAt does not shift entries still to be checked.
        for (int i = s_Awaited.Count - 1; i >= 0; i--)
        {
            if (Time.PreciseRealSeconds >= s_Awaited[i].m_Deadline)
            {
                // Copied out, since a late reply may put the object back to use before the posted
                // action runs.
                Action<BackendReply> onError = s_Awaited[i].m_OnError;
                s_Awaited.RemoveAt(i);
                World.Post(() => onError(BackendReply.Failure("timeout")));
            }
        }

        return true;
    }

    private void Arrive(BackendReply reply)
    {
        if (s_Awaited.Remove(this))
        {
            (reply.HasErrors ? m_OnError : m_OnSuccess)(reply);
        }

        // Only now can the object be reused: until the reply comes, even past the deadline, the
        // backend still holds m_Arrive.
        s_Free.Push(this);
    }
}
