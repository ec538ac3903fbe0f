/*
 * Checks the label and the hint of the loading screen against graphs whose jobs are never started:
 * IdleJob has a fixed weight of 1, and the test sets IsComplete by hand.
 */
namespace Tests;

public sealed class LoadingScreenTests : WorldTest
{
    [Fact]
    public void TheBarClosesInOnTheGraphNeverGoesBackAndTheHintNamesTheFirstOpenJob()
    {
        InitialLoadingScreen screen = InitialLoadingScreen.Create();
        string TextOf(string label) => screen.Transform.Find("Bar/" + label)!.GetComponent<Label>()!.Text;

        screen.LoadingService = new LoadingService();
        Step(3, 0.1f);
        Assert.Equal(("0%", "Loading…"), (TextOf("Label"), TextOf("Hint")));

        screen.LoadingService.AddJobs(new IdleJob(LocalisationEnum.Loading) { IsComplete = true }, new IdleJob(LocalisationEnum.PreparingLevel));
        Step(2, 0.1f);
        // One of two equal jobs is done, so the graph stands at a half, but after two steps the
        // bar has only come as far as 9%. The hint skips the finished job.
        Assert.Equal(("9%", "Beaming down…"), (TextOf("Label"), TextOf("Hint")));

        screen.LoadingService = new LoadingService();
        screen.LoadingService.AddJob(new IdleJob(LocalisationEnum.Loading));
        Step(5, 0.1f);
        // The new graph has nothing done, yet the label keeps the 9% it had reached.
        Assert.Equal("9%", TextOf("Label"));
    }

    private sealed class IdleJob(LocalisationEnum hint) : Job((int)hint, hint)
    {
        public override float Weight => 1f;
    }
}
