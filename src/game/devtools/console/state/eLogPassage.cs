namespace Zimbler.DevTools;

/// <summary>What stands before each line of the log.</summary>
public enum eLogPassage
{
    None,
    Time,
    Frame,
}
