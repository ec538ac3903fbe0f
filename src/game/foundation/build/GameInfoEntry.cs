namespace Zimbler.Foundation;

/// <summary>One setting of a build.</summary>
public sealed class GameInfoEntry
{
    public string Key = "";
    public string Value = "";
}
