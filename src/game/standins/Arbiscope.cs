/*
 * Takes registrations for a console and drops them: callbacks are neither kept nor called, and the
 * calls that add something return -1 as their handle. Only Log has an effect.
 */
namespace Zimbler.StandIns;

/// <summary>The developer console while there is none: nothing registers, and its log is the engine's.</summary>
public static class Arbiscope
{
    public static int AddFunction(int id, string label, Action callback) => -1;

    public static void RemoveFunction(int id)
    {
    }

    public static int AddToggle(int id, string label, bool state, Action<bool> changed) => -1;

    public static void RemoveToggle(int id)
    {
    }

    public static int AddVariable(int id, string name, float value, float min, float max, Action<float> changed) => -1;

    public static int CustomText(int line, ReadOnlySpan<char> text) => -1;

    public static void ApplicationData(int page, string text)
    {
    }

    public static void ShowFPS()
    {
    }

    public static void FPSReset()
    {
    }

    /// <summary>
    /// alsoToPlatformLog is ignored, so the message goes to Logger.Info once whichever value is
    /// passed.
    /// </summary>
    public static void Log(string message, bool alsoToPlatformLog = false) => Logger.Info(message);
}
