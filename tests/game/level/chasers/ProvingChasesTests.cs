/*
 * Plays the course "chases" and checks what its hare, bean and bird have done. Play takes the hero
 * on until the hare is through, then to the stretch where the camera looks back, and on to the
 * finish; AssertProved reads what a finished run must leave behind. A separate test builds its own
 * small course, on which the hero misses a speck, and goes through it twice.
 */
namespace Tests;

public sealed class ProvingChasesTests() : ProvingTest("chases")
{
    [Journey(EnglishOnly = true)]
    public void Along() => PicturesAt(
        (1.2f, "a hare"), (3.4f, "it waits"), (5.2f, "it opens the way"), (9.6f, "a bird"), (10.9f, "a bean"), (12.6f, "specks"), (17.3f, "it stays"),
        (19.2f, "a sleeper"), (20.9f, "looking back"), (21.4f, "just missed"), (22.7f, "ahead again"));

    [Fact]
    public void TheBeanIsGoneForOneWhoMissesASpeckAndLeavesNewOnesInEveryTry()
    {
        // The first speck lies 15 to the side in row 5, out of reach of a hero who runs straight
        // on, so the chase of the bean has to fail.
        AddFile("levels/flight.course", """
            * run
            StartLine
            Wide
            Wide
            Wide
            Wide bean:0 runs-away
            Wide | flees:#bean-0@15
            Wide
            Wide flees:#bean-0
            Finish
            """);
        StartLevel("flight");
        // The second pass waits for the next try of the level, and the same must hold again, down
        // to the place of the first speck: row 5 at a depth of 18 is z 90.
        for (int run = 0; run < 2; run++)
        {
            RunUntil(GameController.State.LevelGameplay);
            StarChaseCollection bean = SceneObject.FindFirst<StarChaseCollection>()!;

            // Those of a try that ended in a fall.
            Hero.StarSpecks = 1;
            RunUntil(GameController.State.Outro);

            Assert.Equal(StarChaseCollection.eStarChaseState.Fail, bean.State);
            Assert.False(bean.SceneObject.ActiveSelf);
            Assert.Equal(new Vector3(15, 1.5f, 90), SceneObject.Find("/Enemies/StarSpeck-1")!.Transform.Position);
            Assert.False(ThemeManager.Instance.GetDetailDescriptorByName<CollectableDetails>("StarSpeck")!.GetPool()!.HasLostAssets);
        }
    }

    protected override void Play()
    {
        ChaseHandler hare = SceneObject.Find("/Enemies/Hare")!.GetComponent<ChaseHandler>()!;
        Player.PlayUntil(() => hare.State == ChaseHandler.eChaseState.Complete);
        Assert.True(hare.Transform.Position.Z > Hero.CurrentLanePosition.Z + RowData.Depth);

        Player.PlayToRow(20);
        Player.Play(0.8f);
        Assert.Equal("CameraBehavior_FollowReverse", CameraController.Instance.CurrentBehaviour!.Name);
        Player.PlayToFinish();
    }

    protected override void AssertProved()
    {
        Assert.Equal(4, Hero.StarSpecks);
        StarChaseCollection bean = SceneObject.FindFirst<StarChaseCollection>()!;
        // The null says that no PickupModelZimbling is found under the completed bean.
        Assert.Equal((StarChaseCollection.eStarChaseState.Complete, null), (bean.State, bean.GetComponentInChildren<PickupModelZimbling>()));
        ChaseHandlerPath bird = SceneObject.Find("/Enemies/Flier/Bird")!.GetComponent<ChaseHandlerPath>()!;
        // Exact equality needs the bird to stop at the very end of its path, neither short of it
        // nor past it.
        Assert.Equal(bird.Path!.Length, bird.Distance);
    }
}
