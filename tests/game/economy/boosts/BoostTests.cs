/*
 * Checks what boosts do in levels: which are sold, when a use is taken, how an outfit brings its
 * own boost, and the hidden paths that open for the LanternDiver. Most tests call Wear first,
 * which saves the outfit and quits, and then StartLevel, so the level begins from the saved state.
 * Wear must therefore come before StartLevel.
 */
namespace Tests;

public sealed class BoostTests : GameTest
{
    private const string FirstHop = "solarsystem01-world1-level0";
    private const string FireflyNight = "solarsystem01-world1-level1";

    private static BoostManager Manager => BoostManager.Instance;

    [Fact]
    public void EveryIdHasItsBoostAndOnlyTheFirstFiveAreSold()
    {
        Player.Boot();

        // Compares the sequences, so the manager must hold the boosts in the same order as the
        // table, not merely the same ones.
        Assert.Equal(BoostIDTable.MetaTableAsset!.Elements.Values.Select(row => row.ID), Manager.Boosts.Select(boost => boost.BoostID));
        Assert.All(Manager.Boosts.Take(5), boost =>
            Assert.Equal((boost.BoostID, 20f), (((BoostRewardItem)boost.SingleBoostStoreItem!.Rewards.Single()).BoostID, boost.CooldownTime)));

        List<string> answers = [];
        // TargetDrone lies outside the five that are sold. With no use held and no store item to
        // buy, switching it on has to end in the failure callback.
        Manager.ToggleBoost(Manager.GetBoost<TargetDrone>()!, true, () => answers.Add("on"), () => answers.Add("failed"));
        ExpectError("StoreItem could not be found");
        Assert.Equal(["failed"], answers);
        Assert.Empty(Manager.ActiveBoosts);
    }

    /// <summary>
    /// The outfit's shield comes for free if none is held. With 2 held one is used and 1 is left;
    /// with 0 the count stays at 0 and does not go negative.
    /// </summary>
    [Theory]
    [InlineData(2, 1)]
    [InlineData(0, 0)]
    public void TheOutfitsBoostRunsWhateverIsHeldAndTakesAUseIfThereIsOne(int held, int left)
    {
        Wear("GlassKnight", () => Manager.GetBoost<Shield>()!.IncreaseBoostQuantity(held));

        Player.StartLevel(FirstHop);

        Shield shield = Manager.GetBoost<Shield>()!;
        Assert.Equal((left, 1), (shield.BoostQuantity, Hero.ShieldCount));
        Assert.InRange(Time.UtcNow.Ticks - shield.LastUsedTime, 0, TimeSpan.TicksPerMinute);
        Assert.Equal(["Shield"], Manager.BoostsActiveStatuses.Where(status => status.Value == "True").Select(status => status.Key));
    }

    [Fact]
    public void AFallCostsNoSecondUseAndTheEffectComesBackWithTheHero()
    {
        Wear("GlassKnight", () => Manager.GetBoost<Shield>()!.IncreaseBoostQuantity(3));
        Player.StartLevel(FirstHop);
        Player.PlayToRow(2);

        Player.Die();
        // The effect must be gone straight after the death, or finding it later would not prove
        // that it came back.
        Assert.Null(SceneObject.FindFirst<ShieldPFX>());
        Player.WaitUntil(() => Hero.GameRunning);
        Player.Play(0.5f);

        Assert.NotNull(SceneObject.FindFirst<ShieldPFX>());
        // The start took one of the 3 uses. Coming back after the fall leaves the count at 2 and
        // still restores the shield.
        Assert.Equal((2, 1), (Manager.GetBoost<Shield>()!.BoostQuantity, Hero.ShieldCount));
    }

    [Fact]
    public void StartingTheRunAgainTakesAnotherUse()
    {
        Wear("GlassKnight", () => Manager.GetBoost<Shield>()!.IncreaseBoostQuantity(3));
        Player.StartLevel(FirstHop);
        // Clears the shield by hand, so that the 1 checked below can only have been given by the
        // new run.
        Hero.ShieldCount = 0;

        Game.ResetGame();
        // Waiting for the intro first matters: the old run may still count as running, and the
        // next wait would then end too early.
        Player.WaitUntil(() => Game.state == GameController.State.Intro);
        Player.WaitUntil(() => Hero.GameRunning);

        // Two starts have taken two of the 3 uses, which leaves 1.
        Assert.Equal((1, 1), (Manager.GetBoost<Shield>()!.BoostQuantity, Hero.ShieldCount));
    }

    /// <summary>
    /// Counterpart of the lantern test on the same level: no coins and no discs here, against 7 to
    /// 9 coins for the LanternDiver.
    /// </summary>
    [Theory]
    [InlineData("Zimbler")]
    [InlineData("GlassKnight")]
    public void TheHiddenPathIsNotThereForOtherOutfits(string outfit)
    {
        Wear(outfit);
        Player.StartLevel(FireflyNight);

        Player.PlayToRow(6);

        Assert.Equal(0, Game.CoinsCollected);
        Assert.DoesNotContain(Scenes.Find(FireflyNight)!.Roots.SelectMany(root => root.GetInterfacesInChildren<PlatformReference>(false)), disc => disc.Name == "Disc");
    }

    [Fact]
    public void TheHiddenPathOfLilyDipCarriesAPersonAndBringsHimBack()
    {
        Wear("LanternDiver");
        Player.StartLevel("solarsystem01-world3-level1");
        // Holds the automatic player to a person's limits, so that the path is shown to be
        // playable and not just reachable.
        Player.Limit(SimulatedLimits.Person, 0);

        Player.PlayToRow(16);
        // The two ranges follow the path: far to the left at row 16, then back towards the middle
        // by row 20.
        Assert.InRange(Hero.CurrentLane, -11f, -3.5f);
        Player.PlayToRow(20);

        Assert.InRange(Hero.CurrentLane, -6f, 1f);
    }

    [Journey(Once = true)]
    public void TheLanternLightsAHiddenPathWithCoins()
    {
        Wear("LanternDiver");
        Player.StartLevel(FireflyNight);

        Player.PlayToRow(1);
        Picture("it lights up");
        Assert.Contains(Audio.Voices.ToArray(), voice => voice.Clip.Name == "reveal" && voice.Gain > 0f);
        Player.PlayToRow(4);
        Picture("on the path");
        Assert.InRange(Hero.CurrentLane, -11f, -4f);
        Player.PlayToRow(7);

        Assert.InRange(Game.CoinsCollected, 7, 9);
    }

    [Journey(Once = true)]
    public void TheHiddenPathAmongTheCactiLeadsBackToTheWay()
    {
        Wear("LanternDiver");
        Player.StartLevel("solarsystem01-world2-level6");

        Player.PlayToRow(18);
        Picture("it lights up");
        // Checked row by row, because a look at the last row alone would miss an earlier step off
        // the path.
        foreach (int row in (int[])[20, 21, 22, 23])
        {
            Player.PlayToRow(row);
            Picture($"row {row}");
            Assert.InRange(Hero.CurrentLane, 6f, 14f);
        }

        Player.PlayToRow(27);
    }

    [Journey(Once = true)]
    public void EachOnItsOwn()
    {
        Player.StartLevel(FirstHop);
        foreach (BoostBase boost in Manager.Boosts.Take(8))
        {
            // Every pass begins with one shield, whatever the boost before it did to the count.
            Hero.ShieldCount = 1;
            Manager.ActivateBoost(boost);
            Manager.ActivateBoostVisualEffects();
            Player.Play(0.8f);
            Picture(boost.BoostID.ID);
            // Both the effects and the active state are cleared, or the next picture would show
            // two boosts at once.
            Manager.DestroyAllBoosts();
            Manager.TurnOffAllBoosts();
        }
    }

    private void Wear(string outfit, Action? andThen = null)
    {
        Player.Boot();
        GameProgress.Instance.GetCharacterUserData(outfit).Unlocked = true;
        GameProgress.Instance.CurrentCharacterID = outfit;
        // Runs after the boot, when the managers exist, and before the save, so that whatever it
        // changes is stored as well.
        andThen?.Invoke();
        KestraneSaveFile.Instance.Save();
        // Quitting makes the next StartLevel read the outfit from the save instead of carrying on
        // with the running game.
        Player.Quit();
    }
}
