namespace Engine;

/// <summary>All running routines, in the order in which they started.</summary>
internal static class Routines
{
    private static readonly List<Routine> s_Running = [];

    static Routines() => World.OnReset(s_Running.Clear);

    public static void Start(Routine routine)
    {
        s_Running.Add(routine);
        routine.Resume();
    }

    public static void Resume()
    {
        for (int i = 0, count = s_Running.Count; i < count; i++)
        {
            s_Running[i].ResumeIfDue();
        }
    }

    public static void ResumeAtEndOfFrame()
    {
        using var scratch = Scratch<Routine>.Borrow(out List<Routine> due);
        bool anyDone = false;
        foreach (Routine routine in s_Running)
        {
            anyDone |= routine.IsDone;
            if (routine.WaitsForEndOfFrame)
            {
                due.Add(routine);
            }
        }

        if (anyDone)
        {
            s_Running.RemoveAll(static routine => routine.IsDone);
        }

        foreach (Routine routine in due)
        {
            routine.Resume();
        }
    }
}
