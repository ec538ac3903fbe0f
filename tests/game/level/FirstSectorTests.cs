/*
 * Plays the first four levels with the simulated player and checks what he can collect, where he
 * is stopped and how much is drawn. Levels are started by number through Level. Tests switch off
 * single abilities of the player, such as shooting, dodging or collecting, to show what depends on
 * them. Where progress has to last, the level is quit before the game is booted or the level
 * started again.
 */
namespace Tests;

/// <summary>The Low Meadows: the four levels that everybody plays first.</summary>
public sealed class FirstSectorTests : GameTest
{
    /// <summary>The rule of thumb is 100,000; a passing moment may be a tenth above it.</summary>
    private const int MostTriangles = 110_000;

    private static string Level(int number) => $"solarsystem01-world1-level{number}";

    [Fact]
    public void OnePassBringsEverythingHomeAndMeetsAllFourMissions()
    {
        for (int number = 0; number < 4; number++)
        {
            Player.StartLevel(Level(number));
            Player.PlayToFinish();

            LevelField level = Game.CurrentLevelField!;
            // The level's number stands on both sides only so that a failure tells which level it
            // was.
            Assert.Equal((number, level.ZimbleBeansInLevel, level.SecretRoutesInLevel), (number, Game.ZimbleBeansCollected, Game.SecretRoutesCollected));
            Assert.True(Game is { CoinsCollected: >= 90, CoinSetsCollected: >= 4 }, $"Level {number} gave {Game.CoinsCollected} coins and {Game.CoinSetsCollected} sets.");

            // Three missions are on offer at a time: the fourth needs the place of one that he has collected.
            QuestManager.Instance.GetCurrentQuestsForSector(level.Sector).FindAll(mission => mission.IsComplete).ForEach(mission => QuestSaveFile.Instance.CollectQuest(mission));
            Player.Quit();
        }

        // Booting again makes the missions prove themselves from saved progress.
        Player.Boot();
        Assert.All(QuestManager.Instance.GetAllQuestsForSector(LevelManager.Instance[0][0][0]), mission => Assert.True(mission.IsComplete, mission.ToString()));
    }

    [Fact]
    public void WithoutAShotTheCaughtBeanStaysOutOfReach()
    {
        Player.StartLevel(Level(3));
        Player.Gunner.Shoots = false;
        Player.PlayUntil(() => Hero.CheckpointActive);

        // Each bean has a bit of its own: the first two are caught and the third, 0b100, is
        // missing at the checkpoint.
        Assert.Equal(0b011, Game.ZimbleBeansRaw);
    }

    [Theory]
    [InlineData(2, 144)]
    [InlineData(3, 30)]
    public void WhoComesBackFindsNoBeansAndTakesThePlainWays(int number, int framesPerSecond)
    {
        Player.FramesPerSecond = framesPerSecond;
        Player.StartLevel(Level(number));
        Player.PlayToFinish();
        Player.Quit();

        Player.StartLevel(Level(number));
        // The first run has taken the beans. On this one he does not go out of his way, so a count
        // above 0 would mean that a bean came back or that a plain way runs through a secret
        // route.
        Player.Collects = false;
        Player.PlayToFinish();
        Assert.Equal((0, 0), (Game.ZimbleBeansCollected, Game.SecretRoutesCollected));
    }

    [Journey(Once = true)]
    public void AMissedDisc()
    {
        Player.StartLevel(Level(0));
        RunUntil(() => !Hero.GameRunning);
        Assert.Equal(ePlayerDeaths.Fall, Hero.DeathType);
        // The pictures show the moment the run ends, then 0.35 and 0.7 seconds later.
        foreach (string moment in new[] { "missed", "falling", "gone" })
        {
            Picture(moment);
            Run(0.35f);
        }
    }

    [Fact]
    public void WithoutAShotTheHedgeStaysShut()
    {
        Player.StartLevel(Level(3));
        Player.PlayToRow(32);
        Player.Gunner.Shoots = false;
        Player.Dodges = false;
        // The limit of row 40 ends the run if the hedge lets him through, so that the assertion
        // fails instead of the level playing on.
        Player.PlayUntil(() => Hero.PlayerState == PlayerController.eState.Damaged || Track.RowCurrentIndex > 40);

        Assert.Equal((PlayerController.eState.Damaged, 39), (Hero.PlayerState, Track.RowCurrentIndex));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void NoViewHasMoreTrianglesThanSoftwareDrawingBears(int number)
    {
        var list = new DrawList();
        Player.StartLevel(Level(number));
        for (; Hero.GameRunning; Player.Play(0.5f))
        {
            list.Gather(CameraController.Instance.MainCameraTransform.GetComponent<Camera>()!);
            // Three indices make a triangle, and a batch draws its mesh once per instance: 300
            // indices in 20 instances are 2,000 triangles.
            int triangles = list.Batches.ToArray().Sum(batch => batch.Mesh.Triangles.Length / 3 * batch.InstanceCount);
            // The lower bound catches a view from which next to nothing was gathered.
            Assert.True(triangles is > 10_000 and < MostTriangles, $"{triangles} triangles are in view at row {Track.RowCurrentIndex}.");
        }
    }
}
