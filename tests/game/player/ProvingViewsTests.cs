/*
 * Plays the proving course for camera views and checks by name which behaviour is in use behind
 * certain rows. Play runs on a little after each row before it looks, and AssertProved makes sure
 * that the centre view has been left again.
 */
namespace Tests;

public sealed class ProvingViewsTests() : ProvingTest("views")
{
    /// <summary>
    /// Asks the controller at each use, so it names the view of that moment.
    /// </summary>
    private static string View => CameraController.Instance.CurrentBehaviour!.Name;

    [Journey(EnglishOnly = true)]
    public void Along() => PicturesAt((4, "from the side"), (6.5f, "behind his heading"), (7.5f, "and back"), (12, "thrown high"));

    protected override void Play()
    {
        Player.PlayToRow(3);
        Player.Play(0.5f);
        Assert.Equal("CameraBehavior_FollowSide", View);
        Player.PlayToRow(6);
        Player.Play(0.3f);
        Assert.Equal("CameraBehavior_FollowCenter", View);
        Player.PlayToRow(11);
        // Goes on only once he is above height 11, so a throw that stays too low cannot pass
        // unnoticed.
        Player.PlayUntil(() => Hero.CurrentPlayerPosition.Y > 11);
        Player.PlayToFinish();
    }

    protected override void AssertProved() => Assert.NotEqual("CameraBehavior_FollowCenter", View);
}
