/*
 * Checks how PickupAttract moves a pickup from X = 10 to a target at the origin, and that the
 * distance covered does not depend on the frame rate. Make builds a fresh pair for each
 * measurement.
 */
namespace Tests;

public sealed class PickupAttractTests : WorldTest
{
    private static readonly Vector3 s_Start = new(10f, 0f, 0f);

    [Fact]
    public void ThePullGrowsEndsAtTheTargetAndLeavesThePickupAtHome()
    {
        (PickupAttract pull, Transform target) = Make();
        pull.Attract(target, 150f);
        Step();
        // One step covers 15 / 60 = 0.25, so X is 9.75.
        Assert.Equal(10f - 15f / 60f, pull.Transform.Position.X, 1e-3f);

        Run(1f);
        Assert.Equal(Vector3.Zero, pull.Transform.Position);

        pull.SceneObject.SetActive(false);
        pull.SceneObject.SetActive(true);
        Step();
        Assert.Equal(s_Start, pull.Transform.Position);
    }

    [Theory]
    [InlineData(30, false)]
    [InlineData(144, false)]
    [InlineData(30, true)]
    [InlineData(144, true)]
    public void ItGetsAsFarAtAnyFrameRate(int framesPerSecond, bool constant)
    {
        float expected = DistanceLeft(60, constant);

        // Still under way, neither at the start (10) nor at the target (0), where equal distances
        // would prove nothing.
        Assert.InRange(expected, 2f, 9f);
        Assert.Equal(expected, DistanceLeft(framesPerSecond, constant), 0.1f);
    }

    private (PickupAttract Pull, Transform Target) Make() => (
        MakeObject("""{ "position": [10, 0, 0], "components": { "PickupAttract": {} } }""").GetComponent<PickupAttract>()!,
        new SceneObject("Target").Transform);

    private float DistanceLeft(int framesPerSecond, bool constant)
    {
        (PickupAttract pull, Transform target) = Make();
        pull.Attract(target, 50f);
        // A sixth of a second at any of these rates: 5 frames at 30, 10 at 60 and 24 at 144. A
        // rate not divisible by 6 would be cut short.
        for (int frame = 0; frame < framesPerSecond / 6; frame++)
        {
            if (constant)
            {
                pull.Drag(target, 160f);
            }

            Step(1, 1f / framesPerSecond);
        }

        return pull.Transform.Position.X;
    }
}
