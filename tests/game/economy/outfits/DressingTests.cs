/*
 * Checks how the hero's clothing is loaded and exchanged: at boot, during quick switches, after a
 * failed load and with a second hero present. Loading takes time, so tests ask for a change, let
 * the game run and then compare. Change notes each answer in m_Answers as the costume asked for,
 * the success and the outfit then worn.
 */
namespace Tests;

public sealed class DressingTests : OutfitTest
{
    private readonly List<string> m_Answers = [];

    private static List<Renderer> Shown(Component model)
    {
        List<Renderer> pieces = [];
        model.GetComponentsInChildren(pieces);
        return pieces;
    }

    /// <summary>
    /// An empty or unknown saved name falls back to Zimbler, and the stored ID is corrected to
    /// match. Deputy is worn although only Zimbler is unlocked, so the saved choice does not depend
    /// on the unlock.
    /// </summary>
    [Theory]
    [InlineData("", "Zimbler")]
    [InlineData("Pirate", "Zimbler")]
    [InlineData("Deputy", "Deputy")]
    public void TheBootDressesHimInTheSavedOutfitOrTheDefault(string saved, string worn)
    {
        Player.Boot();
        GameProgress.Instance.CurrentCharacterID = saved;
        KestraneSaveFile.Instance.Save();
        Player.Kill();
        Player.Boot();

        Assert.Equal((worn, worn, false), (Model.LoadedOutfitName, GameProgress.Instance.CurrentCharacterID.Value, Outfit(worn).IsNew));
        Assert.Equal(["Zimbler"], Outfits.Characters.Where(outfit => outfit.Unlocked).Select(outfit => $"{outfit}"));
    }

    [Fact]
    public void OfTheSwitchesDuringALoadOnlyTheLastIsMadeAndSteppingSkipsWhatIsLocked()
    {
        Player.Boot();
        Outfits.SetCharacter(1);
        Outfits.SetCharacter(2);
        Outfits.SetCharacter("Starcloak");
        // Stepping is refused while an outfit is still loading.
        Assert.False(Outfits.PreviousCharacter());
        RunUntilDressedIn("Starcloak");
        // An outfit that has been worn is no longer new, so this one was never put on.
        Assert.True(Outfit("Bellringer").IsNew);

        // Nothing unlocked follows Starcloak, so Next fails. Previous passes over the locked
        // outfits and lands on Zimbler.
        Assert.Equal((false, true), (Outfits.NextCharacter(), Outfits.PreviousCharacter()));
        RunUntilDressedIn("Zimbler");
        // The list length is one past the last valid index.
        Outfits.SetCharacter(Outfits.CharacterListLength);
        ExpectError("Invalid Index");

        Outfits.ChangeOutfit(7, () => m_Answers.Add(Model.LoadedOutfitName));
        RunUntilDressedIn("Deputy");
        // ChangeOutfit dresses the model in outfit 7, Deputy, but the selected index stays at 0.
        Assert.Equal(("Deputy", 0), (m_Answers.Single(), Outfits.CharacterIndex));
    }

    [Fact]
    public void TheLastRequestWinsAndLeavesNeitherOldPiecesNorBundles()
    {
        Player.Boot();
        int pieces = Shown(Model).Count;
        string[] asked = ["Deputy", "SnowBean2", "MossCap", "MossCap"];
        Array.ForEach(asked, costume => Change(costume));
        Run(0.5f);
        // Four requests give one answer: those overtaken during the load are dropped silently, and
        // asking for MossCap twice does not answer twice.
        Assert.Equal(["MossCap: True MossCap"], m_Answers);
        Assert.NotNull(Model.m_HatRoot!.Find("Hat/Main"));

        Change("Zimbler");
        Run(0.5f);
        // The count from before the changes must come back, or pieces of an earlier outfit are
        // still attached.
        Assert.Equal(pieces, Shown(Model).Count);
        Assert.All(asked.Append("Zimbler"), costume => Assert.NotEqual(AssetBundleManager.LoadedState.InMemory, AssetBundleManager.Instance.GetLoadedState(costume)));
    }

    [Fact]
    public void AFailedLoadKeepsTheClothingAndCanBeAskedForAgain()
    {
        // A null content makes the outfit unavailable. This has to be in place before the boot.
        AddFile("costumes/deputy/outfit.object", null);
        Player.Boot();
        Change("");
        Change("Deputy");
        Run(0.5f);
        Change("Deputy");
        Run(0.5f);

        Assert.Equal([": False Zimbler", "Deputy: False Zimbler", "Deputy: False Zimbler"], m_Answers);
        // Only the two Deputy loads log this error; the empty name is answered with a failure
        // without it.
        Assert.Equal(2, ExpectError("OnItemLoadComplete"));
    }

    [Fact]
    public void ASecondHeroInTheSameCostumeIsUntouchedByTheFirst()
    {
        Player.Boot();
        // The twin is copied before the first hero changes, and both end up in Deputy, so any
        // material they shared would show the tint on both.
        CharacterHandler twin = Outfit("Zimbler").CharacterBase.Copy();
        Change("Deputy");
        RunUntilDressedIn("Deputy");
        twin.ChangeItem("Deputy", null);
        RunUntil(() => twin.Loaded, 2f);

        Outfits.TintCharacter(Colour.Black);
        Assert.Equal(Colour.Black, Model.m_BackRoot!.GetComponentInChildren<Renderer>()!.SharedMaterial.Values.GetColour("_Colour"));
        // The handler dresses him afresh from the stored choice, which is still Zimbler because
        // Change acted only on the model.
        Outfits.OnCloudDataDownloaded();
        RunUntilDressedIn("Zimbler");
        Step();

        Assert.Single(Hero.CharacterAnchor.Children.ToArray(), child => child.GetComponent<CharacterHandler>() != null);
        // The twin must keep its meshes and have no "_Colour" of its own, although the first hero
        // was tinted and replaced.
        Assert.All(Shown(twin), piece => Assert.True(piece.Mesh != null && piece.Enabled && !piece.SharedMaterial.Values.TryGetVector("_Colour", out _)));
    }

    private void Change(string costume) => Model.ChangeItem(costume, (_, success) => m_Answers.Add($"{costume}: {success} {Model.LoadedOutfitName}"));
}
