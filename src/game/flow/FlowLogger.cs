namespace Zimbler.Flow;

/// <summary>Where units remark on what they pass over. Like every such log, it is silent.</summary>
public static class FlowLogger
{
    public static Log Log { get; } = Log.Create("Flow");
}
