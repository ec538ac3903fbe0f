/*
 * Keeps calls in one list sorted by due time: Add inserts, Cancel and a world reset remove, and
 * RunDue takes from the front until it meets a call that is not yet due or was added during the
 * run.
 */
namespace Engine;

/// <summary>Methods that wait for their time, earliest first.</summary>
internal static class DelayedCalls
{
    private static readonly List<Entry> s_Pending = [];
    private static long s_Scheduled;

    static DelayedCalls() => World.OnReset(s_Pending.Clear);

    public static void Add(Component owner, CallableMethod method, float seconds)
    {
        var entry = new Entry(owner, method, Time.PreciseNow + MathF.Max(seconds, 0f), s_Scheduled++);
        // Steps back only past later entries, so equal times keep their order: with 1, 3 and 3
        // waiting, a new 3 goes last and a new 2 to index 1.
        int index = s_Pending.Count;
        while (index > 0 && s_Pending[index - 1].DueTime > entry.DueTime)
        {
            index--;
        }

        s_Pending.Insert(index, entry);
    }

    public static void Cancel(Component owner, string? method)
    {
        while (IndexOf(owner, method) is var index and >= 0)
        {
            s_Pending.RemoveAt(index);
        }
    }

    public static bool IsPending(Component owner, string? method) => IndexOf(owner, method) >= 0;

    public static void RunDue()
    {
        // What is scheduled in here waits for the next frame, even with no delay.
        long scheduledBefore = s_Scheduled;
        while (s_Pending is [Entry next, ..] && next.DueTime <= Time.PreciseNow + Time.Tolerance && next.Number < scheduledBefore)
        {
            // Taken out before the call, as the method may itself add or cancel entries; the loop
            // then looks at the head anew.
            s_Pending.RemoveAt(0);
            next.Method.Call(next.Owner, null);
        }
    }

    /// <summary>
    /// Without a method name, the owner alone decides the match.
    /// </summary>
    private static int IndexOf(Component owner, string? method)
    {
        for (int i = 0; i < s_Pending.Count; i++)
        {
            if (s_Pending[i].Owner == owner && (method == null || s_Pending[i].Method.Name == method))
            {
                return i;
            }
        }

        return -1;
    }

    private readonly record struct Entry(Component Owner, CallableMethod Method, double DueTime, long Number);
}
