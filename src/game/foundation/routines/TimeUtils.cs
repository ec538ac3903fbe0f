namespace Zimbler.Foundation;

/// <summary>The host of routines that must outlive every scene. It makes itself when first needed.</summary>
public sealed class TimeUtils : SceneSingleton<TimeUtils>
{
    // Hidden and never saved; a restart spares the roots that carry any hide flag.
    private const int HiddenAndUnsaved = 53;

    public static new TimeUtils Instance
    {
        get
        {
            TimeUtils host = SceneSingleton<TimeUtils>.Instance;
            if (host != null)
            {
                return host;
            }

            var holder = new SceneObject("[TimeUtils]") { HideFlags = HiddenAndUnsaved };
            holder.MakePersistent();
            return holder.AddComponent<TimeUtils>();
        }
    }

    public static Routine? Run(IEnumerator<Wait> routine) => Instance.StartRoutine(routine);

    /// <summary>Calls the action after a span of real time, and never inside this call.</summary>
    public static void Wait(TimeSpan span, Action action) => Run(WaitRoutine((float)span.TotalSeconds, action));

    /// <summary>Calls the action at a wall-clock time. A time that is not marked as UTC is local.</summary>
    public static void At(DateTime time, Action action) =>
        Wait(time - (time.Kind == DateTimeKind.Utc ? Time.UtcNow : Time.LocalNow), action);

    /// <summary>Calls the function now and then once a frame, until it answers false.</summary>
    public static void RunUpdate(Func<bool> keepGoing) => Run(UpdateRoutine(keepGoing));

    private static IEnumerator<Wait> WaitRoutine(float seconds, Action action)
    {
        yield return Engine.Wait.RealSeconds(seconds);
        action();
    }

    private static IEnumerator<Wait> UpdateRoutine(Func<bool> keepGoing)
    {
        while (keepGoing())
        {
            yield return Engine.Wait.NextFrame;
        }
    }
}
