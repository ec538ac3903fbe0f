/*
 * Holds the calendar's events; a payload without any has no content, and an event ID may occur
 * only once.
 */
namespace Zimbler.Data;

/// <summary>The payload of <see cref="EventDataManager"/>.</summary>
[JsonVersion("EventDataCache.v1")]
public sealed class EventDataCache : StaticDataCache
{
    [NotNull(Elements = true), MinSize(1), Validate] private EventData[]? m_Events = [];

    public EventData[] Events => m_Events ?? [];

    public override bool HasContent => Events.Length > 0;

    public override string ToString() => "EventDataManager";

    /// <summary>
    /// Validate calls this only while the result is still valid.
    /// </summary>
    protected override void CheckContent(ValidationResultBuilder result) =>
        result.LogDuplicates(Events, data => data.EventID, data => $"Event ID used multiple times, {data.EventID}");
}
