/*
 * Gives the DefaultCostume of the current character as the equipped outfit.
 */
namespace Zimbler.Flow.Units;

public sealed class WhichOutfitEquipped() : ValueUnit<string>("CurrentOutfit")
{
    protected override string Read() => CharacterManager.Instance.CurrentCharacter.DefaultCostume;
}
