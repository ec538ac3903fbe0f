/*
 * Plays the "ride" course, on which the hero rides a rocket and the camera turns round and back.
 * Play checks camera, progress line and riding pose along the way, and AssertProved the coins and
 * the run-out after the finish. A further test crashes on purpose and rides again from the start.
 */
namespace Tests;

public sealed class ProvingRideTests() : ProvingTest("ride")
{
    /// <summary>
    /// Looked up below the hero at each use, so it reflects the state of the moment, also after a
    /// restart.
    /// </summary>
    private static SceneObject Rocket => Hero.ModelPosition.Find("Rocket")!.SceneObject;

    [Journey(EnglishOnly = true)]
    public void Along()
    {
        PicturesAt((0.1f, "off"), (2.6f, "riding"), (6.2f, "a gate"), (11.2f, "looking back"), (12.6f, "at his heels"), (15.2f, "he drops"), (17f, "ahead again"), (25f, "the end"));
        Player.PlayToFinish();
        Run(1f);
        Picture("finished");
    }

    [Fact]
    public void AfterACrashHeSetsOffFromThisRidesStartAndAllItsRowsComeBack()
    {
        Player.StartLevel(Course);
        Player.PlayToRow(10);
        // Without shots the hero crashes somewhere after row 10. Shooting is turned on again for
        // the second ride, which must reach the finish and the full coin range, so the rows passed
        // before have to be back.
        Player.Gunner.Shoots = false;
        Player.PlayUntil(() => !Hero.GameRunning);
        Assert.False(Rocket.ActiveSelf);

        RunUntil(() => Hero.GameRunning);
        Assert.Equal((true, 0), (Rocket.ActiveSelf, Track.RowCurrentIndex));
        Player.Gunner.Shoots = true;
        Player.PlayToFinish();

        AssertProved();
    }

    protected override void Play()
    {
        // The rows are in rising order because play only goes forward: the camera looks ahead at
        // 3, back at 12 and ahead again at 17.
        foreach ((int row, string camera) in new[] { (3, "Rocket"), (12, "Reverse"), (17, "Rocket") })
        {
            Player.PlayToRow(row);
            Assert.Equal($"CameraBehavior_Follow{camera}", CameraController.Instance.CurrentBehaviour!.Name);
        }

        // Read at row 17, where the line must show between 55 and 70 percent of the track.
        Assert.InRange(SceneObject.FindFirst<LevelProgressLine>()!.GetComponent<Slider>()!.Value / Track.LastRowDistance, 0.55f, 0.7f);
        Assert.Equal((true, "Ride"), (Rocket.ActiveSelf, Hero.CharacterAnchor.GetComponentInChildren<Animator>()!.GetState().Name));
        Player.PlayToFinish();
    }

    protected override void AssertProved()
    {
        Assert.InRange(Game.CoinsCollected, 20, 26);
        // The place is kept before time runs on, so the range measures how far he still rolls
        // after the finish.
        Vector3 finish = Hero.ModelPosition.Position;
        Run(1.4f);
        Assert.InRange(Hero.ModelPosition.Position.Z - finish.Z, 5, 7.1f);
    }
}
