/*
 * Plays the "arena" course, a fight against a boss that splits into smaller ones, and checks the
 * win, defeat, sound and a pause. Player steers and shoots, whereas Run and RunUntil let time pass
 * without it, which is how a test lets the hero lose. AssertProved holds the conditions of a won
 * fight.
 */
namespace Tests;

public sealed class ProvingArenaTests() : ProvingTest("arena")
{
    [Journey(EnglishOnly = true)]
    public void Along()
    {
        // The numbers are spans and not points in time: "landed" is taken at 0.8 + 0.9 + 0.5 = 2.2
        // seconds.
        Player.StartLevel(Course);
        (float, string)[] moments =
            [(0.8f, "asleep"), (0.9f, "in the air"), (0.5f, "landed"), (1.5f, "rings"), (2f, "he comes"), (1.6f, "swollen"), (1f, "popped"), (2f, "a smaller one")];
        foreach ((float seconds, string name) in moments)
        {
            Player.Play(seconds);
            Picture(name);
        }

        Player.PlayToFinish();
        Run(1f);
        Picture("won");
    }

    [Fact]
    public void UnshotTheBossGetsHimAndTheFightBeginsAnew()
    {
        Player.StartLevel(Course);
        RunUntil(() => !Hero.GameRunning);
        Assert.Equal(PlayerController.eState.Damaged, Hero.PlayerState);

        // Waits for the restart after the defeat; the fight then has to be winnable from the
        // beginning.
        RunUntil(() => Hero.GameRunning);
        Player.PlayToFinish();

        AssertProved();
    }

    [Fact]
    public void TheBossIsHeardWhenHeLandsAndNothingClips()
    {
        Player.StartLevel(Course);
        Run(1.5f);
        var tape = new SoundTape();
        tape.Follow();
        // Follows every step from here on, so the tape can be split at the frame count taken
        // between the two runs. The later half must peak at least 1.5 times higher, yet stay below
        // 0.99.
        Stepped += tape.Follow;

        Run(0.4f);
        int landing = tape.Frames.Length;
        Run(0.4f);

        Assert.InRange(Hearing.Left(tape.Frames[landing..]).Peak(), 1.5f * Hearing.Left(tape.Frames[..landing]).Peak(), 0.99f);
    }

    [Fact]
    public void APauseDoesNotDropHimThroughTheFloor()
    {
        Player.StartLevel(Course);
        Run(4f);

        // Steps with no time passing and then normal ones must leave the hero exactly at his
        // place.
        Time.Scale = 0;
        Step(3);
        Time.Scale = 1;
        Step(3);

        Assert.Equal((true, new Vector3(0, 0, -20)), (Hero.GameRunning, Hero.ModelPosition.Position));
    }

    protected override void AssertProved()
    {
        Assert.Equal([0, 0, 4], Hero.ScoreManager.EnemyShotTiers);
        // The hero runs on for a moment after the win, from z -20 to about -13.
        Run(1.4f);
        Assert.Equal(-13, Hero.ModelPosition.Position.Z, 0.2f);
        Assert.True(CameraController.Instance.MainCameraTransform.Position.Y > 1);
    }
}
