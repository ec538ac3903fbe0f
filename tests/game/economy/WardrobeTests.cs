/*
 * Checks the costume selection popup, where outfits are leafed through, worn and levelled up for
 * coins or an advert. Each test starts with Prepare, which boots the game and sets the money and
 * the Knight's level, then reaches the popup through Open or OpenAtKnight and often buys through
 * BuyLevel. The popup's closing callback adds "left" to Answers, so a test can tell how often it
 * was left.
 */
namespace Tests;

public sealed class WardrobeTests : ShopTest
{
    private static CharacterManager Roster => CharacterManager.Instance;

    private static CharacterManager.CharacterData Knight => Roster.GetCharacter("GlassKnight")!;

    /// <summary>
    /// Level and coins are compared as one pair. From Prepare's (2, 2000), a level paid in coins
    /// gives (3, 1400), the price being 600, and one paid by advert gives (3, 2000).
    /// </summary>
    private static (int Level, int Coins) Bought => (Knight.Level, Wallet.CurrencyCoins);

    [Journey]
    public void Leafing()
    {
        Prepare();
        Roster.UnlockAllCharacters();
        Open();
        Picture("worn");
        Player.Click("MossCap");
        Player.Wait(0.8f);
        Picture("next");
        // Page 4 has to be the Knight's, because the level bought next is checked on him.
        Top.GetComponentInChildren<PageList>()!.GoTo(4);
        Player.Wait(0.8f);
        Picture("ready");
        Player.Click("Buy Level");
        Player.Wait(1f);
        Picture("levelled");
        Assert.Equal(("GlassKnight2", false), (Knight.CurrentCostume, Knight.IsNew));
    }

    /// <summary>
    /// The Knight's look is picked in both cases and must outlive the restart as GlassKnight3. The
    /// button decides only who is worn: Wear makes it the Knight, Close leaves Zimbler.
    /// </summary>
    [Theory]
    [InlineData("Wear", "GlassKnight")]
    [InlineData("Close", "Zimbler")]
    public void OnlyAcceptChangesWhatIsWornButAPickedLookStaysEitherWay(string button, string worn)
    {
        Prepare();
        Knight.SetCostumeLevelToMax();
        OpenAtKnight();
        Assert.Equal(2, Shown<CostumeSelectionItem>().Length);
        Player.Click("Last Look");
        Player.DoubleClicksAfter = 0.05f;
        Player.Click(button);
        Player.Wait(0.5f);
        // The button is clicked twice, 0.05 apart, yet the popup may report its closing only once.
        Assert.Equal(["left"], Answers);
        Assert.IsNotType<CostumeSelectionPopup>(Top);

        // The test makes no save of its own, so the pick must already have been stored when the
        // game is killed.
        KillAndBoot();
        Assert.Equal((worn, "GlassKnight3"), (Roster.CurrentCharacter.DefaultCostume, Knight.CurrentCostume));
    }

    [Theory]
    [InlineData(false, 0f)]
    [InlineData(false, 0.15f)]
    [InlineData(true, 0f)]
    [InlineData(true, 0.15f)]
    public void ALevelIsBoughtOnceHoweverFastHeClicks(bool byAdvert, float secondClickAfter)
    {
        Prepare();
        // With the XP for the top level in hand, XP cannot stop a second purchase. A click that
        // counted twice would show as level 4.
        Knight.RewardXP(Knight.RarityData.MaxXP);
        OpenAtKnight();
        Player.DoubleClicksAfter = secondClickAfter;
        BuyLevel(byAdvert);
        Assert.Equal((3, byAdvert ? 2000 : 1400), Bought);
        Assert.Contains(byAdvert ? "AD" : "Soft Currency", Assert.Single(Events("UpgradeCostume")));
        Assert.Equal("Level 3", Player.Read("Level"));
    }

    /// <summary>
    /// Covers a game killed at any frame of the purchase and a player who presses Escape at any
    /// step of it. Neither may leave a level without its price or a price without its level.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AKillOrEscapeLeavesPriceAndLevelTogetherOrNeither(bool byAdvert)
    {
        (int, int)[] allowed = [(2, 2000), (3, byAdvert ? 2000 : 1400)];
        Prepare();
        KestraneSaveFile.Instance.Save();
        Player.Wait(0.5f);
        Assert.True(Backend.Client.Authenticated);
        ((LocalBackend)Backend.Client).Latency = 2f;
        // Road runs once while the data folder is captured at each frame. Every capture is then
        // booted as if the game had died there.
        MemoryDataFolder[] kills = [.. Player.DataAtEveryFrame(Road)];
        // Distinct keeps the order of first appearance, so the early captures must give the old
        // pair, later ones the new pair, and none a third. The boots happen while the assertion
        // reads the sequence.
        Assert.Equal(allowed, kills.Select(data =>
        {
            KillAndBoot(data);
            return Bought;
        }).Distinct());

        // Goes back to the earliest capture, so that the Escape runs start before the purchase.
        KillAndBoot(kills[0]);
        Player.BreakOffAtEveryStep(Road, instead: () =>
        {
            Player.Press(Key.Escape);
            Player.Wait(0.5f);
            Assert.Contains(Bought, allowed);
            Assert.False(GameProgress.Instance.ShownCostumeAdNotice);
        });

        void Road()
        {
            OpenAtKnight();
            BuyLevel(byAdvert);
        }
    }

    [Fact]
    public void TheAdvertIsOfferedAgainAfterASkipOrAKillButOnlyWhenOneIsReady()
    {
        Prepare();
        GameProgress.Instance.ShownCostumeAdNotice.Set(true);
        Adverts.Ready = false;
        OpenAtKnight();
        // The same open popup is used before and after Ready changes, so the button has to follow
        // the advert's state by itself.
        Assert.False(Player.CanClick("Advert"));

        Adverts.Ready = true;
        Player.Click("Advert");
        Player.Click("Yes");
        // Leaving after 1 is a skip and earns nothing, whereas BuyLevel stays for 6 and gets the
        // level.
        LeaveAdvertAfter(1f);
        Player.Wait(1f);
        Assert.Equal((2, 2000), Bought);
        Assert.True(Player.CanClick("Advert"));
    }

    [Fact]
    public void AForcedUpgradeAllowsNothingElseUntilItIsBought()
    {
        Prepare();
        CostumeSelectionPopup wardrobe = Open();
        wardrobe.ForceOutfitUpgrade();
        wardrobe.SetInteractionCallback(() => Answers.Add("touched"));
        Player.Press(Key.Escape);
        Player.Press(Key.Left);
        Player.Wait(0.5f);
        // Neither Escape nor Left may close the popup or reach the interaction callback while the
        // upgrade is forced.
        Assert.Empty(Answers);

        BuyLevel(byAdvert: false);
        Player.Press(Key.Escape);
        Assert.Equal(["touched", "left"], Answers);
    }

    [Fact]
    public void WhoCannotPayAForcedUpgradeIsLetGo()
    {
        Prepare();
        Money = (0, 0);
        Open().ForceOutfitUpgrade();
        Player.Click("Buy Level");
        Player.WaitFor<NoFundsPopup>();
        Player.Press(Key.Escape);
        // The first Escape only dismisses the no-funds popup. Close works afterwards because the
        // failed payment has lifted the force.
        Player.Click("Close");
        Assert.Equal(["left"], Answers);
    }

    [Journey(EnglishOnly = true)]
    public void ALookWonWithAPackOfCoinsIsWornInLevelsAlsoAfterClosing()
    {
        Prepare();
        // Without coins the level cannot be paid directly, so Buy Level leads to the top-up, which
        // the 20 of the other currency covers.
        Money = (0, 20);
        Roster.SetCharacter("GlassKnight");
        Open();
        Player.Click("Buy Level");
        Player.WaitFor<BuyNowPopup>();
        Picture("top-up");
        Player.Click("Top-up/OK");
        Player.Click("Close");
        Player.Wait(1f);
        Assert.Equal((3, "GlassKnight2"), (Knight.Level, Roster.CurrentCharacterHandler!.LoadedOutfitName));
    }

    /// <summary>He owns the Glass Knight at level 2, ready for level 3.</summary>
    private void Prepare()
    {
        BootWithAdverts();
        Money = (2000, 0);
        LevelManager.Instance[0][0][2][0].PersistentData.LevelPlayed = true;
        Knight.RewardLevelUp(2);
        // Adds just the XP that is missing, which puts him exactly on the threshold for level 3.
        Knight.RewardXP(Knight.XPForNextLevel - Knight.XP);
    }

    private CostumeSelectionPopup Open()
    {
        CostumeSelectionPopup wardrobe = Player.Open<CostumeSelectionPopup>(popup => popup.Initialise(null, () => Answers.Add("left")));
        Player.Wait(0.8f);
        return wardrobe;
    }

    private void OpenAtKnight()
    {
        Open();
        // One step right of the outfit worn at the start is the Knight's page.
        Player.Press(Key.Right);
        Player.Wait(0.8f);
    }

    private void BuyLevel(bool byAdvert)
    {
        Player.Click(byAdvert ? "Advert" : "Buy Level");
        if (byAdvert)
        {
            Player.Click("Yes");
            LeaveAdvertAfter(6f);
        }

        Player.Wait(1.2f);
    }
}
