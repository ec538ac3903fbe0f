/*
 * Plays the course "paths" and follows a bird that flies along a path and sits down on the way
 * until the hero comes near. WatchItSitUntil checks one such stop and the flight after it, once
 * before a death and twice after; AssertProved checks that the path is flown to its end.
 */
namespace Tests;

public sealed class ProvingPathsTests() : ProvingTest("paths")
{
    [Journey(EnglishOnly = true)]
    public void Along() => PicturesAt((3.5f, "it flies ahead"), (5, "it waits"), (10.3f, "it has opened the way"), (13.5f, "it waits for the button"), (18, "it grows"), (24, "another comes to meet him"));

    // It waits anew after a fall.
    protected override void Play()
    {
        WatchItSitUntil(5);
        Player.Die();
        Player.PlayUntil(() => Hero.GameRunning);
        WatchItSitUntil(5);
        WatchItSitUntil(13);
        Player.PlayToFinish();
    }

    protected override void AssertProved()
    {
        ChaseHandlerPath bird = Bird("Flier");
        Assert.Equal((bird.Path!.Length, 2.2f), (bird.Distance, bird.Transform.LocalScale.X));
    }

    /// <summary>
    /// Leaves the hero three rows beyond the given one, so a later call needs a row further on,
    /// such as 13 after 8, or a death in between that sends him back.
    /// </summary>
    private void WatchItSitUntil(int row)
    {
        ChaseHandlerPath bird = Bird("Flier");
        ClipPlayer clips = bird.GetComponent<ClipPlayer>()!;
        Player.PlayToRow(row);
        float perch = bird.Distance;
        Player.Play(0.1f);
        Assert.Equal((perch, true), (bird.Distance, clips.IsClipPlaying("flier-sit")));

        Player.PlayToRow(row + 3);
        Assert.Equal((true, true), (bird.Distance > perch, clips.IsClipPlaying("flier-flap")));
    }

    private static ChaseHandlerPath Bird(string flier) => SceneObject.Find($"/Enemies/{flier}/Bird")!.GetComponent<ChaseHandlerPath>()!;
}
