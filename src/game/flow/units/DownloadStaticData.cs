namespace Zimbler.Flow.Units;

/// <summary>Refreshes all static data, and goes on when every collection has answered.</summary>
public sealed class DownloadStaticData : StepUnit
{
    protected override void Run(GraphFlow flow) => StaticData.RefreshAll(null, Later(Exit));
}
