namespace Tests;

public sealed class ProvingPathsTests() : ProvingTest("paths")
{
    [Journey(EnglishOnly = true)]
    public void Along() => PicturesAt((3.5f, "it flies ahead"), (5, "it waits"), (9.5f, "it has opened the way"), (12.7f, "it waits for the button"), (15.5f, "it grows"), (23, "another comes to meet him"));

    // It waits anew after a fall.
    protected override void Play()
    {
        WatchItWait();
        Player.Die();
        Player.PlayUntil(() => Hero.GameRunning);
        WatchItWait();
        Player.PlayToFinish();
    }

    protected override void AssertProved()
    {
        ChaseHandlerPath bird = Bird("Flier");
        Assert.Equal((bird.Path!.Length, 3), (bird.Distance, bird.Transform.LocalScale.X));
    }

    private void WatchItWait()
    {
        ChaseHandlerPath bird = Bird("Flier");
        Player.PlayToRow(5);
        float perch = bird.Distance;
        Player.Play(0.1f);
        Assert.Equal(perch, bird.Distance);

        Player.PlayToRow(8);
        Assert.True(bird.Distance > perch);
    }

    private static ChaseHandlerPath Bird(string flier) => SceneObject.Find($"/Enemies/{flier}/Bird")!.GetComponent<ChaseHandlerPath>()!;
}
