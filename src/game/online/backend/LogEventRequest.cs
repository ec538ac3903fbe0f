/*
 * Collects named attributes for one event; each With writes into this same request and returns it,
 * so calls chain and a repeated name replaces its value.
 */
namespace Zimbler.Online;

/// <summary>Runs the backend's script for an event key.</summary>
public sealed record LogEventRequest(string EventKey) : BackendRequest
{
    public ScriptData Attributes { get; } = new();

    public LogEventRequest With(string name, string? value)
    {
        Attributes.Add(name, value);
        return this;
    }

    public LogEventRequest With(string name, long value)
    {
        Attributes.Add(name, value);
        return this;
    }
}
