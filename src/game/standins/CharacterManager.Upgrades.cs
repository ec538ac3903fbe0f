namespace Zimbler.Economy;

// While there are no outfits, none is ready to level up.
public partial class CharacterManager
{
    public static int ReadyToUpgradeCharacterIndex => -1;
}
