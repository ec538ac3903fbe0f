/*
 * Plays whole levels with a simulated player and checks what an outfit brings to a run and gains
 * from it: shot, boost, score value and XP, and with them animation and footsteps. StartLevelIn
 * puts the outfit on aboard the ship and saves, so the level starts from that save. Results are
 * read from the live Hero, Model, Outfits and Wallet, so a score has to be taken before the game
 * is quit or killed.
 */
namespace Tests;

public sealed class OutfitRunTests : OutfitTest
{
    private const string Course = "proving-outfits";

    [Theory]
    [InlineData("Zimbler", "", null, 1)]
    [InlineData("MossCap", "Spores", "LandingMagnet", 1)]
    [InlineData("Bellringer", "Bells", "ComboIncrease", 2)]
    [InlineData("DuneGoggles", "Beads", "TargetDrone", 2)]
    [InlineData("GlassKnight", "Shards", "Shield", 3)]
    [InlineData("LanternDiver", "Bubbles", "HiddenPaths", 4)]
    [InlineData("Starcloak", "Comets", "CoinMultiplier", 4)]
    [InlineData("Deputy", "Corks", "HeavyShot", 3)]
    [InlineData("DiscoBean", "Records", "SpeedBoost", 3)]
    [InlineData("JellyPrince", "Jelly", "MultiTarget", 3)]
    [InlineData("SnowBean", "Snowballs", "AltShot", 2)]
    [InlineData("Sweetheart", "Hearts", "Magnet", 2)]
    public void ARunHasTheOutfitsShotBoostAndScoreValueAndGivesItXP(string id, string shot, string? boost, int scoreValue)
    {
        StartLevelIn(id, Course);
        Assert.Equal((id, $"ProjectileShot{shot}"), (Model.LoadedOutfitName, Hero.GetComponentInChildren<ProjectileCannon>()!.CurrentProjectileName));
        // Zimbler's row has no boost; its null passes here before any lookup by name.
        Assert.True(boost == null || BoostManager.Instance.GetBoost(BoostIDTable.BoostID(boost)!)!.BoostActive);

        // Nothing but the bat gives points here.
        Player.PlayToFinish();
        int score = Hero.ScoreManager.LevelScore;
        // With a score value of 4 the score must be a multiple of 4. With 1 the remainder proves
        // nothing, and CurrentScoreBoost alone decides.
        Assert.Equal((true, 0, scoreValue), (score > 0, score % scoreValue, Outfit(id).CurrentScoreBoost));

        // After a kill and a fresh boot, the XP and both run counters have to come from what the
        // finished run had saved.
        Player.Kill();
        Player.Boot();
        Assert.Equal((score, 1, 1), (Outfit(id).XP, Outfit(id).UserData.RunsSinceLevelUp, Wallet.RunsToLevelUp));
    }

    [Fact]
    public void EveryRarityIsReadyForItsFirstLevelAfterAboutThreeRunsAndForItsLastAfterAboutThirty()
    {
        int[] scores = [.. Enumerable.Range(0, 4).Select(ScoreOf)];

        Player.Boot();
        foreach (CharacterManager.CharacterData outfit in Outfits.Characters.DistinctBy(outfit => outfit.Rarity))
        {
            outfit.UserData.Reset();
            // Run numbers, counted from 1, at which a level was ready. The pattern below wants
            // exactly four, such as [3, 9, 17, 28], and bounds the first and the last.
            List<int> readyAfter = [];
            for (int run = 0; !outfit.ReachedMaxLevel; run++)
            {
                // Four played scores are used in rotation, so the fifth run takes scores[0] again.
                outfit.RewardXP(scores[run % scores.Length] * outfit.CurrentScoreBoost);
                if (outfit.ReadyToLevelUp)
                {
                    readyAfter.Add(run + 1);
                    outfit.LevelUpOutfit(null, null);
                }
            }

            // The test player never falls, so a person needs a few runs more.
            Assert.True(readyAfter is [>= 2 and <= 4, _, _, >= 22 and <= 33], $"{outfit.Rarity}: runs {string.Join(", ", readyAfter)} at {string.Join(", ", scores)} points.");
        }
    }

    [Theory]
    [InlineData("SnowBean", 8)]
    [InlineData("Bellringer", 9)]
    public void OnlyTheBellsLiftTheMultiplierToNine(string id, int highest)
    {
        StartLevelIn(id, "solarsystem01-world1-level3");
        int reached = 0;
        // The condition also does the measuring: it keeps the highest Multiplier + 1 seen, so a
        // Multiplier of 8 counts as 9. The comparison with 0 only joins this to the real end, when
        // the game no longer runs.
        Player.PlayUntil(() => (reached = Math.Max(reached, Hero.ScoreManager.Multiplier + 1)) > 0 && !Hero.GameRunning);
        Assert.Equal(highest, reached);
    }

    [Fact]
    public void TheOutfitsBoostComesAlongFromTheMapAndAgainAfterTheSummary()
    {
        Player.Boot();
        Outfits.SetCharacter("Starcloak");
        Player.GoDown();
        AssertCoinsCountTwice();

        Player.PlayToFinish();
        // No boost outlives the run, so the double coins after Play Again must come from a new
        // activation.
        Assert.Empty(BoostManager.Instance.ActiveBoosts);
        Player.LeaveSummary("Play Again");
        AssertCoinsCountTwice();

        void AssertCoinsCountTwice()
        {
            Player.WaitUntil(() => Hero.GameRunning);
            Player.Play(0.5f);
            Assert.Equal((2, "Starcloak"), (Game.CurrentCoinMultiplier, Model.LoadedOutfitName));
        }
    }

    [Fact]
    public void TheHeroKnowsHisClipsByNameAndSoDoesTheAnchorsSequencer()
    {
        Player.StartLevel(Course);

        Assert.True(Hero.AnimationTime("Cycle") > 0f);
        Assert.NotNull(Model.CharacterAnimationManager!.Animation);
        Assert.Same(Model.CharacterAnimationManager.Animation, Hero.CharacterAnchor.GetComponent<QzSequencer>()!.AnimationReferance);
    }

    [Fact]
    public void EachRunningStepIsHeardAndHeLaughsAtTheFinish()
    {
        Player.Boot();
        Hero.PlayAnimationInstant("Cycle");
        int steps = 0;
        // Each stride is 12 steps long and its voices are counted once, after the fifth. Six
        // strides may therefore miss one footstep at most.
        for (int stride = 0; stride < 6; stride++)
        {
            Step(5);
            steps += Audio.Voices.ToArray().Count(voice => voice.Clip.Path.Contains("sounds/step"));
            Step(7);
        }

        Assert.InRange(steps, 5, 6);
        Player.Quit();
        Player.StartLevel(Course);
        Player.PlayToFinish();
        Run(1f);
        // Single also fails if two mouths show at once or none does.
        Assert.Equal("Laugh", Model.GetBone("Model/Body/Mouth")!.Children.ToArray().Single(part => part.SceneObject.ActiveSelf).Name);
    }

    private int ScoreOf(int level)
    {
        Player.StartLevel($"solarsystem01-world1-level{level}");
        Player.PlayToFinish();
        int score = Hero.ScoreManager.LevelScore;
        Player.Quit();
        return score;
    }
}
