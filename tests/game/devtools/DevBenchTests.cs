namespace Tests;

public sealed class DevBenchTests : ConsoleTest
{
    public DevBenchTests()
    {
        LoadScene("DevBench");
        Step(3);
    }

    [Fact]
    public void TheSelfTestRunsOnceAndOnlyDivisionMayFail()
    {
        string[] lines = [.. Dev.Logs.Entries.Select(entry => entry.Text).Where(text => text.Contains(" Test '"))];

        Assert.Equal(11, lines.Length);
        Assert.All(lines.Where(line => !line.Contains("'Div'")), line => Assert.StartsWith("Passed", line));
        Assert.Equal("Passed Test 'MinValueFloat'  Failure rate: 0/1 average error: 0 minError: 0 maxError: 0 errorRange: 0 total error: 0", lines[1]);
    }

    [Theory]
    [InlineData("Slow", 4.2f)]
    [InlineData("Fast", 2.8f)]
    public void TheMelodyIsHeardForSevenBeats(string speed, float seconds)
    {
        var player = SceneObject.FindFirst<CoinSoundDebugger>()!;
        Player.Click(speed);
        Player.Click("Play");
        Player.Click("Stop");
        Assert.False(player.Enabled);

        Run(3f, dt: 0.1f);
        var tape = new SoundTape();
        player.Play();
        Stepped += tape.Follow;
        float start = Time.Now;
        RunUntil(() => !player.Enabled);

        Assert.Equal(seconds, Time.Now - start, 0.05f);
        Assert.InRange(tape.Frames[(tape.Frames.Length / 2)..].ToArray().Max(frame => MathF.Abs(frame.X)), 0.02f, 1f);
    }

    [Fact]
    public void OneCastHitsOneMissesAndTheRingKeepsTheNewest()
    {
        var ring = SceneObject.FindFirst<PhysicsDebugger>()!;
        (CapsuleCastQuery hit, CapsuleCastQuery miss) = (ring.GetQuery(0), ring.GetQuery(1));
        Assert.Equal(("Crate", false), (hit.hitList.Single().Collider.Name, miss.hit));

        // Lying on its side, it reaches the crate with one end only.
        Assert.Single(ring.GetNextQuery().CastAll(LayerMask.Everything, new(-5f, 1f, -1.5f), new(-5f, 1f, 3f), 0.1f, Vector3.UnitX, 20f));
        CapsuleCastQuery[] later = [.. Enumerable.Range(0, 4).Select(_ => ring.GetNextQuery())];
        Assert.Equal(later, Enumerable.Range(0, ring.queryCount).Select(ring.GetQuery));

        ring.SetMaxQueries(1);
        Assert.True(miss == null && !hit.IsActiveAndEnabled);
    }

    [Fact]
    public void TheMemoryWindowTakesTheKeysWhileItsFieldIsWrittenIn()
    {
        bool reachedGame = false;
        Player.Click("Memory");
        Step(3);
        Stepped += () => reachedGame |= Input.WentDown(Key.Backspace);
        Press("Megabytes");
        Player.Press(Key.Backspace);
        Player.Press(Key.Backspace);
        Step(3);
        InputFeed.Typed('2');
        Step(3);
        Assert.False(reachedGame);

        Press("Close & Allocate");
        Player.Press(Key.Backspace);
        Assert.Contains(Logged, entry => entry.Message == "Pre-allocating 2");
        Assert.Equal((true, 0), (reachedGame, Shown.Length));
    }
}
