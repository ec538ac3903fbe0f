namespace Zimbler.StandIns;

/// <summary>Stands in for the summary's step that counts event points: it shows nothing.</summary>
public sealed class EventSummaryState : LevelSummaryState
{
    public void SetupEvents(EventBase[] events)
    {
    }

    public override IEnumerator<Wait> StateUpdate() => EndAfter(0f);
}
