namespace Zimbler.Quests;

/// <summary>Something a run must keep to count for a quest. Each task builds its own from its fields; none is stored.</summary>
public abstract record QuestRestriction(QuestRestriction.eRestrictionType RestrictionType)
{
    public enum eRestrictionType
    {
        CostumeRarity,
        CostumeLevel,
        TimeOfDay,
        PickupType,
        ObjectType,
        EnemyType,
        CostumeName,
    }

    public virtual bool CurrentlyValidForRestriction => true;

    protected static CharacterManager.CharacterData Outfit => CharacterManager.Instance.CurrentCharacter;

    /// <summary>Adds this restriction's clause to a mission's text, which is shown in <paramref name="colour"/>.</summary>
    public virtual string ConcatToQuestText(string text, Colour colour) => text;

    public virtual string ConcatToQuestTextExport(string text) => ConcatToQuestText(text, Colour.White);
}

// These three always hold and say nothing: their tasks test the type as they count, and name it in their own sentence.
public sealed record PickupTypeQuestRestriction(QuestCollectXPickups.ePickupType PickupType) : QuestRestriction(eRestrictionType.PickupType);

public sealed record ObjectTypeQuestRestriction(QuestInteractXObjects.eObjectType ObjectType) : QuestRestriction(eRestrictionType.ObjectType);

public sealed record EnemyTypeQuestRestriction(EnemyHandler.eEnemyType EnemyType) : QuestRestriction(eRestrictionType.EnemyType);
