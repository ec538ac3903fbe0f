namespace Tests;

/// <summary>The game, with short ways to its outfits.</summary>
public abstract class OutfitTest : GameTest
{
    protected static CharacterManager Outfits => CharacterManager.Instance;

    protected static CharacterHandler Model => Outfits.CurrentCharacterHandler!;

    protected static CharacterManager.CharacterData Outfit(string id) => Outfits.GetCharacter(id)!;

    protected void RunUntilDressedIn(string costume) => RunUntil(() => Model.Loaded && Model.LoadedOutfitName == costume, 2f);

    /// <summary>From the ship, as a player would: put the outfit on, then go down.</summary>
    protected void StartLevelIn(string outfit, string level)
    {
        Player.Boot();
        Outfits.SetCharacter(outfit);
        KestraneSaveFile.Instance.Save();
        Player.Quit();
        Player.StartLevel(level);
    }
}
