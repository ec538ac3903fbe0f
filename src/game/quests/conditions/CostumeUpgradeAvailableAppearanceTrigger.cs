/*
 * Met while the character manager exists and its index is not -1; without a manager it is simply
 * unmet.
 */
namespace Zimbler.Quests;

/// <summary>Some outfit is ready to level up.</summary>
public sealed class CostumeUpgradeAvailableAppearanceTrigger : QuestAppearanceTrigger
{
    public override eConditionType Condition => eConditionType.CostumeUpgradeAvailable;

    public override bool GetIfTriggered() => CharacterManager.Instance != null && CharacterManager.Instance.ReadyToUpgradeCharacterIndex != -1;
}
