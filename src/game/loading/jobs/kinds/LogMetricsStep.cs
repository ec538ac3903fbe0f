namespace Zimbler.Loading;

/// <summary>Reports a step of a new player's first minutes, unless its flag says that this was done before.</summary>
public sealed class LogMetricsStep(
    Func<bool>? getUserSetting, Action<bool>? setUserSetting, Dictionary<string, string>? eventData, params int[] dependencies)
    : Job(NobodyWaits, LocalisationEnum.Loading, dependencies)
{
    private const int NobodyWaits = -1;

    public override float Weight => 0.1f;

    public override IEnumerator<Wait> Run()
    {
        yield return Wait.For(base.Run());
        if (setUserSetting != null && eventData != null && getUserSetting?.Invoke() == false)
        {
            KestraneMetrics.LogEventWithParameters(KestraneMetrics.FTUXEventName, eventData);
            setUserSetting(true);
        }

        CompleteJob();
    }
}
