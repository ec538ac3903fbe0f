namespace Zimbler.Foundation;

/// <summary>The way to the running activity, for a host that has one.</summary>
public static class AndroidUtil
{
    private static object? s_Activity;

    static AndroidUtil() => World.OnReset(() => (s_Activity, Bridge) = (null, null));

    /// <summary>Reads a static field of the host's player class. A desktop has none.</summary>
    public static Func<string, object?>? Bridge { get; set; }

    /// <summary>Nothing, with an error, where the host cannot tell; the next read asks again.</summary>
    public static object? Activity
    {
        get
        {
            try
            {
                return s_Activity ??= (Bridge ?? throw new PlatformNotSupportedException())("currentActivity");
            }
            catch (Exception error)
            {
                Logger.Error($"[AndroidUtil] {error.Message}");
                return null;
            }
        }
    }
}
