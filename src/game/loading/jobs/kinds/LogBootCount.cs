/*
 * Waits for the base job and sends SessionStart before raising BootCount, because the event reads
 * the old value: 0 gives FirstLaunch "true" and 1 gives "false", so swapping the two steps would
 * hide a first launch.
 */
namespace Zimbler.Loading;

/// <summary>Reports and counts the start, and applies the saved language and quality.</summary>
public sealed class LogBootCount(params int[] dependencies) : Job(InitialJobIDs.LogBootCount, LocalisationEnum.Loading, dependencies)
{
    public override float Weight => 1;

    public override IEnumerator<Wait> Run()
    {
        yield return Wait.For(base.Run());
        KestraneMetrics.LogEventWithParameters("SessionStart", new()
        {
            ["FirstLaunch"] = Settings.Instance.BootCount == 0 ? "true" : "false",
            ["Boot"] = "true",
        });
        Settings.Instance.BootCount += 1;
        Settings.Instance.OnBoot();
        yield return Wait.NextFrame;
        CompleteJob();
    }
}
