namespace Zimbler.Hub;

/// <summary>The steps of a new player, each reported once for an install.</summary>
public static class FirstPlayFunnel
{
    /// <summary>False when the step had been reached before.</summary>
    public static bool Reach(EarlyAccess.Funnel step, string name)
    {
        if (GameProgress.EarlyAccess.Get(step))
        {
            return false;
        }

        KestraneMetrics.LogEventWithParameters(KestraneMetrics.FTUXEventName, new() { ["Step_"] = name });
        GameProgress.EarlyAccess.Set(step, true);
        return true;
    }
}
