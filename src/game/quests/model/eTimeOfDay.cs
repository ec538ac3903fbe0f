namespace Zimbler.Quests;

/// <summary>The two halves of the player's day.</summary>
public enum eTimeOfDay
{
    Day,
    Night,
}
