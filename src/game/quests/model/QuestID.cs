namespace Zimbler.Quests;

/// <summary>Identifies one quest.</summary>
public sealed class QuestID : IDAsset;
