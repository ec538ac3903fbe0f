/*
 * Proves the course on which things answer to the hero's progress. Play stops on the way to check
 * what holds only for a moment, and AssertProved checks where he ends.
 */
namespace Tests;

public sealed class ProvingSignalsTests() : ProvingTest("signals")
{
    [Journey(EnglishOnly = true)]
    public void Along() => PicturesAt(
        (2.6f, "a hare turns round to him"), (5.5f, "one of two discs has come"), (9.5f, "near a whale"), (18.5f, "trees bow"), (21.5f, "the view stays in its lane"),
        (26.5f, "a ferry that waited"), (29.2f, "one rolls in"), (38.5f, "out of the cloud"));

    protected override void Play()
    {
        Player.PlayToRow(5);
        // He is still in row 5, but two discs of row 6 must already have risen.
        Assert.Equal(2, SceneObject.Find("/Level Data/Rows 06")!.Transform.Children.ToArray().Count(disc => disc.Name == "Normal" && disc.Position.Y > -1));
        Player.PlayToRow(21);
        // The lane camera is expected shortly after the landing, not at it.
        Player.Play(0.4f);
        Assert.Equal("CameraBehavior_FollowLane", CameraController.Instance.CurrentBehaviour!.Name);
        Player.PlayToFinish();
    }

    protected override void AssertProved() => Assert.InRange(Hero.LaneOffset, -8, -2);
}
