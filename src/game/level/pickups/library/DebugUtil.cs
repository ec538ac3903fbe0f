namespace Zimbler.Level;

/// <summary>Stops an operation that rests on wrongly authored data.</summary>
public static class DebugUtil
{
    public static void Assert(bool condition)
    {
        if (!condition)
        {
            Logger.Error($"Assert Failed: {condition}");
            throw new InvalidOperationException("An assertion has failed.");
        }
    }
}
