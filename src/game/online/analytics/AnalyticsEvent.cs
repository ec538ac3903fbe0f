namespace Zimbler.Online;

/// <summary>An event as a service got it.</summary>
public sealed record AnalyticsEvent(
    string Service,
    string Name,
    IReadOnlyDictionary<string, string> Parameters,
    IReadOnlyDictionary<string, string> Session,
    string? UserId)
{
    /// <summary>One line, without the player's id.</summary>
    public override string ToString() =>
        $"{Service} {Name} {Parameters.Aggregate(new ScriptData(), (data, pair) => data.Add(pair.Key, pair.Value))}";
}
