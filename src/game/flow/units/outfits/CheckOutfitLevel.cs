/*
 * Looks up an outfit by name and answers whether its level has reached the wanted one. An unknown
 * outfit is logged as an error.
 */
namespace Zimbler.Flow.Units;

public sealed class CheckOutfitLevel() : ValueUnit<bool>("Result")
{
    public ValueInput<string?> Outfit { get; } = new("Outfit");

    public ValueInput<int> Level { get; } = new("Level", 1);

    protected override bool Read()
    {
        CharacterManager.CharacterData? outfit = CharacterManager.Instance.GetCharacter(Outfit.Value);
        if (outfit == null)
        {
            Logger.Error($"CheckOutfitLevel : {Outfit.Value} character does not eist");
        }

        // A null level makes the comparison false, so a missing outfit answers no, while level 3
        // against a wanted 3 answers yes.
        return outfit?.Level >= Level.Value;
    }
}
