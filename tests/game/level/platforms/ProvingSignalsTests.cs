namespace Tests;

public sealed class ProvingSignalsTests() : ProvingTest("signals")
{
    [Journey(EnglishOnly = true)]
    public void Along() => PicturesAt((3.6f, "one of two discs has come"), (7.5f, "a tree bows"), (11.5f, "the view stays in its lane"), (19.5f, "a ferry that waited"), (21.5f, "a lamp that stays where it is"));

    protected override void Play()
    {
        Player.PlayToRow(4);
        Assert.Equal(2, SceneObject.Find("/Level Data/Rows 05")!.Transform.Children.ToArray().Count(disc => disc.Name == "Normal" && disc.Position.Y > -1));
        Player.PlayToRow(11);
        Player.Play(0.4f);
        Assert.Equal("CameraBehavior_FollowLane", CameraController.Instance.CurrentBehaviour!.Name);
        Player.PlayToFinish();
    }

    protected override void AssertProved() => Assert.InRange(Hero.LaneOffset, -8, -2);
}
