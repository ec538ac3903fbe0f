namespace SaveData;

/// <summary>What a player has to know about his saves.</summary>
[Flags]
public enum SaveTrouble
{
    None = 0,

    /// <summary>The last save was damaged, and an earlier one was loaded.</summary>
    OlderCopy = 1,

    /// <summary>No copy could be read, and the file began from its defaults.</summary>
    Reset = 2,

    /// <summary>A newer game has written it. Nothing is saved over that.</summary>
    NewerGame = 4,

    /// <summary>The last save did not reach the disk.</summary>
    NotSaved = 8,
}
