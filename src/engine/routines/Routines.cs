namespace Engine;

/// <summary>All running routines, in the order in which they started.</summary>
internal static class Routines
{
    private static readonly List<Routine> s_Running = [];

    private static bool s_NeededAtEndOfFrame;

    static Routines() => World.OnReset(s_Running.Clear);

    public static void Start(Routine routine)
    {
        s_Running.Add(routine);
        routine.Resume();
    }

    /// <summary>A routine has ended or waits for the end of the frame. Most frames have neither, and skip that walk.</summary>
    public static void VisitAtEndOfFrame() => s_NeededAtEndOfFrame = true;

    public static void Resume()
    {
        for (int i = 0, count = s_Running.Count; i < count; i++)
        {
            s_Running[i].ResumeIfDue();
        }
    }

    public static void ResumeAtEndOfFrame()
    {
        if (!s_NeededAtEndOfFrame)
        {
            return;
        }

        s_NeededAtEndOfFrame = false;
        s_Running.RemoveAll(static routine => routine.IsDone);
        using var scratch = Scratch<Routine>.Borrow(out List<Routine> due);
        foreach (Routine routine in s_Running)
        {
            if (routine.WaitsForEndOfFrame)
            {
                due.Add(routine);
            }
        }

        foreach (Routine routine in due)
        {
            routine.Resume();
        }
    }
}
