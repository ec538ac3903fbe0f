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
        Assert.True(boost == null || BoostManager.Instance.GetBoost(BoostIDTable.BoostID(boost)!)!.BoostActive);

        // Nothing but the bat gives points here.
        Player.PlayToFinish();
        int score = Hero.ScoreManager.LevelScore;
        Assert.Equal((true, 0, scoreValue), (score > 0, score % scoreValue, Outfit(id).CurrentScoreBoost));

        Player.Kill();
        Player.Boot();
        Assert.Equal((score, 1, 1), (Outfit(id).XP, Outfit(id).UserData.RunsSinceLevelUp, Wallet.RunsToLevelUp));
    }

    [Fact]
    public void EachRunningStepIsHeardAndHeLaughsAtTheFinish()
    {
        Player.Boot();
        Hero.PlayAnimationInstant("Cycle");
        int steps = 0;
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
        Run(2f);
        Assert.Equal("Laugh", Model.GetBone("Model/Body/Mouth")!.Children.ToArray().Single(part => part.SceneObject.ActiveSelf).Name);
    }
}
