namespace Engine;

/// <summary>Windows keeps us from a file that a virus scanner or a backup has open, which they do for some milliseconds.</summary>
public static class BusyFile
{
    private const int TriesOnWindows = 20;
    private const int MillisecondsBetweenTries = 10;

    // Access denied, sharing violation, and the three ways in which replacing a file fails.
    private static readonly int[] s_WindowsInUse = [5, 32, 1175, 1176, 1177];

    /// <summary>Tries again while others have the file. What the last try throws is thrown.</summary>
    public static void WhenFree(Action use, Action? waitForOthers = null)
    {
        for (int triesLeft = OperatingSystem.IsWindows() ? TriesOnWindows : 0; ; triesLeft--)
        {
            try
            {
                use();
                return;
            }
            catch (Exception exception) when (triesLeft > 0 && s_WindowsInUse.Contains(exception.HResult & 0xFFFF))
            {
                (waitForOthers ?? Pause)();
            }
        }
    }

    private static void Pause() => Thread.Sleep(MillisecondsBetweenTries);
}
