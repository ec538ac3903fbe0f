/*
 * Checks the chimes and bells of the belfry courses, and the boss called Great Bell, by playing
 * levels and watching sound, positions and player state. Small cases write a course of their own
 * under the name in Trial, mostly through Lay, while the boss tests start the level in GreatBell.
 * Observers that must see each step are hooked to Stepped after the level has started and before
 * the stretch of play they measure.
 */
using static Zimbler.Player.PlayerController;

namespace Tests;

public sealed class BelfryTests : GameTest
{
    private const string Trial = "trial";
    private const string GreatBell = "solarsystem01-world1-level12";

    [Theory]
    [InlineData("E5", 659.3)]
    [InlineData("A5", 880)]
    public void ALandingRingsTheNoteOfItsChime(string note, double hertz)
    {
        Lay($"Wide\nWide chime {note}\nWide");
        Player.PlayToRow(1);
        // Recording starts a row early, so that the sound before the landing can serve as the
        // measure for the sound after it.
        var tape = new SoundTape();
        tape.Follow();
        Stepped += tape.Follow;
        Player.PlayToRow(2);
        int landing = tape.Frames.Length;

        Player.Play(0.5f);

        float[] after = Hearing.Left(tape.Frames[landing..]);
        Assert.True(after.StrengthOf(hertz) > 3 * Hearing.Left(tape.Frames[..landing]).StrengthOf(hertz));
        // The note must be audible and yet stay below full scale.
        Assert.InRange(after.Peak(), 0.1f, 0.99f);
    }

    [Fact]
    public void ADroppingBellKeepsToTheLaneOfTheLandingThreeRowsBeforeIt()
    {
        // StartLine is row 0, so the bell hangs over row 6 and row 3 lies in lane -3. Rows 4 and 5
        // lead him to lanes 1 and 2, which would show up a bell that went on following him.
        Lay("Wide\nSmall -3\nSmall -3\nSmall 1\nSmall 2\nWide drop-bell\nWide");
        Player.PlayToRow(3);
        float lane = Hero.CurrentLane;
        Transform slider = Track.GetNextRow(Track.RowNext, 2).m_Instance!.GetComponentInChildren<PlayerActionTrack>()!.Transform;

        Player.PlayToRow(6);

        Assert.Equal(lane, slider.Position.X, 0.3f);
        Assert.Equal(0f, slider.Find("Bell")!.LocalPosition.Y, 0.1f);
    }

    [Fact]
    public void TheGreatBellLungesAtOneWhoLeavesItsClapperAlone()
    {
        Player.StartLevel(GreatBell);
        Player.PlayUntil(() => Hero.GetComponent<LockOnTargeter>()!.NextToShoot?.Target?.GetCurrentLife() == 3);

        // The lunge must land between 4.5 and 6 seconds after the lock on a target with three
        // lives left.
        Run(4.5f);
        Assert.True(Hero.GameRunning);
        Run(1.5f);

        Assert.Equal(eState.Damaged, Hero.PlayerState);
    }

    /// <summary>It comes bounding, and must not happen to be above him when it arrives.</summary>
    [Theory]
    [InlineData("0.9")]
    [InlineData("1")]
    [InlineData("1.1")]
    [InlineData("1.2")]
    public void WhatTheGreatBellThrowsHitsOneWhoLeavesItAlone(string pace)
    {
        // The four paces change where in its bound the ball is when it reaches him, so a hit
        // cannot hang on one lucky timing.
        AddFile($"levels/{Trial}.course", $"* theme:Mossbell arena\n* ball:2.5,11,{pace}#ball\n* arena-camera@0,0,-20 shows:#ball,2.5 finishes:12\n-\n-\n-\n-");
        Player.StartLevel(Trial);

        RunUntil(() => Hero.PlayerState == eState.Damaged, seconds: 10f);
    }

    [Fact]
    public void TheGreatBellMovesAtEachOfItsThrows()
    {
        int throws = 0;
        float before = 0f;
        Player.StartLevel(GreatBell);
        ClipPlayer bell = Scenes.Find(GreatBell)!.Roots.SelectMany(root => root.GetInterfacesInChildren<ClipPlayer>(false)).First(player => player.Name == "Great Bell");
        Stepped += () =>
        {
            float now = bell == null ? 0f : bell["Throw"]!.Time;
            // A throw is counted when the clip starts from rest or jumps back. Times of 0, 0.1,
            // 0.2, 0.05 make two throws.
            throws += now > 0f && (before == 0f || now < before) ? 1 : 0;
            before = now;
        };

        Player.PlayToFinish();

        Assert.Equal(8, throws);
    }

    [Fact]
    public void OneWhoseDroneRipensEveryLockAtOnceDoesNotAngerTheGreatBell()
    {
        Player.FramesPerSecond = 30f;
        Player.StartLevel(GreatBell);
        BoostManager.Instance.AddAndActivateBoost<TargetDrone>();
        // The fixed seed keeps the simulated person's limits the same from run to run.
        Player.Limit(SimulatedLimits.Person, seed: 0);
        Assert.NotNull(BoostManager.Active<TargetDrone>());
        Player.PlayToFinish();

        // Ringing true, it throws him some coins that no tally counts.
        Assert.Equal(GameController.Instance.CoinsCollected + 8, Wallet.CurrencyCoins);
    }

    private void Lay(string rows)
    {
        AddFile($"levels/{Trial}.course", $"* run\nStartLine\n{rows}\nFinish");
        Player.StartLevel(Trial);
    }
}
