namespace Zimbler.Quests;

/// <summary>Something a run must keep to count for a quest. Each task builds its own from its fields; none is stored.</summary>
public abstract record QuestRestriction;

public sealed record CostumeRarityQuestRestriction(OutfitRarityData.eCostumeRarity Rarity) : QuestRestriction;

public sealed record CostumeLevelQuestRestriction(int Level) : QuestRestriction;

public sealed record CostumeNameQuestRestriction(string? CostumeName) : QuestRestriction;

public sealed record TimeOfDayQuestRestriction(eTimeOfDay TimeOfDay) : QuestRestriction;

public sealed record PickupTypeQuestRestriction(QuestCollectXPickups.ePickupType PickupType) : QuestRestriction;

public sealed record ObjectTypeQuestRestriction(QuestInteractXObjects.eObjectType ObjectType) : QuestRestriction;

public sealed record EnemyTypeQuestRestriction(EnemyHandler.eEnemyType EnemyType) : QuestRestriction;
