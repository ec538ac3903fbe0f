/*
 * True while the character manager holds an index other than -1 for the upgrade.
 */
namespace Zimbler.Flow.Units;

public sealed class OutfitReadyToUpgrade() : ValueUnit<bool>("CanUpgrade")
{
    protected override bool Read() => CharacterManager.Instance.ReadyToUpgradeCharacterIndex != -1;
}
