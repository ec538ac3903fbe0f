namespace Zimbler.Lifecycle;

/// <summary>A second in which to look at its page. Nothing in the game uses it.</summary>
public sealed class DelaySummaryState : LevelSummaryState
{
    public override IEnumerator<Wait> StateUpdate() => EndAfter(1f);
}
