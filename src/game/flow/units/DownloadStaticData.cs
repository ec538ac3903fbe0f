namespace Zimbler.Flow.Units;

/// <summary>Refreshes all static data, and goes on when every collection has answered.</summary>
public sealed class DownloadStaticData : WaitingUnit
{
    protected override void Begin(Action goOn) => StaticData.RefreshAll(null, goOn);
}
