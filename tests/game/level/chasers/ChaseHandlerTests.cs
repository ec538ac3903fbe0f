/*
 * Checks how a ChaseHandler moves along its nodes in the running game. The Chaser helper boots a
 * course whose finish is far off, places the chaser at z 900 with its nodes ahead of it, and
 * returns the handler. A test then starts it and reads its state and place after measured spans of
 * time. Distance nodes hold it until the hero is within m_TriggerRadius, so tests raise that to
 * 2000 to let it go on.
 */
using static Zimbler.Level.ChaseHandler;

namespace Tests;

public sealed class ChaseHandlerTests : GameTest
{
    [Fact]
    public void ItWaitsAsItsNodesSayAndTriggersThem()
    {
        ChaseHandler chaser = Chaser(
            """ "m_Height": 0, "m_Delay": 0.5 """,
            """ "m_ActionType": "Trigger", "m_PlayerX": true, "m_LandTrigger": "." """,
            """ "m_ActionType": "Distance" """,
            "");
        TriggerEar[] ears = [.. chaser.m_PathPoints.Select(node => node!.Resolve()!.SceneObject.AddComponent<TriggerEar>())];
        Run(1);
        Assert.Equal(eChaseState.Start, chaser.State);

        chaser.DoTrigger("Anything");
        // The first node delays by 0.5 seconds, so after 0.45 the chaser has not moved.
        Run(0.45f);
        Assert.Equal(new Vector3(0, 0, 900), chaser.Transform.Position);
        Run(0.3f);
        Assert.Equal((0, true), (chaser.Transform.Position.Y, chaser.Transform.Position.Z > 903));
        // By now, 1.15 seconds after the trigger, it is on its second hop, which sets no height
        // and so rises by default; the first had height 0 and stayed flat.
        Run(0.4f);
        Assert.InRange(chaser.Transform.Position.Y, 1.5f, 2);
        Run(1);
        // The second node lies at (10, 0, 920), but m_PlayerX makes it land at the hero's x of 0.
        Assert.Equal((eChaseState.Wait, new Vector3(0, 0, 920)), (chaser.State, chaser.Transform.Position));
        Assert.Equal([1, 1, 0, 0], ears.Select(ear => ear.Heard.Count));

        chaser.DoTrigger("");
        Run(1);
        // This second trigger changes nothing: a Distance node waits for the hero to be near, not
        // for a call.
        chaser.DoTrigger("");
        Run(1);
        Assert.Equal((eChaseState.Wait, new Vector3(10, 0, 930)), (chaser.State, chaser.Transform.Position));

        chaser.m_TriggerRadius = 2000;
        Run(1);
        Assert.Equal(eChaseState.Complete, chaser.State);
        Assert.Equal([1, 1, 1, 1], ears.Select(ear => ear.Heard.Count));
    }

    [Fact]
    public void ItLandsOnADriftingNodeAndLeavesItWithoutAJerk()
    {
        ChaseHandler chaser = Chaser(""" "m_ActionType": "Distance" """, "");
        Transform node = chaser.m_PathPoints[0]!.Resolve()!;
        (float before, float longestStep) = (0, 0);
        // Records the largest change of x between two steps. The right side of the tuple is
        // evaluated first, so "before" still holds the previous x there.
        Stepped += () =>
        {
            node.Position += Vector3.UnitX * 0.1f;
            (before, longestStep) = (chaser.Transform.Position.X, MathF.Max(longestStep, MathF.Abs(chaser.Transform.Position.X - before)));
        };

        chaser.DoTrigger("");
        Run(1.5f);
        chaser.m_TriggerRadius = 2000;
        RunUntil(() => chaser.State == eChaseState.Complete);

        Assert.InRange(longestStep, 0.1f, 1f);
    }

    [Theory]
    [InlineData(30)]
    [InlineData(120)]
    public void ItTurnsEquallyFastAtEveryFrameRate(int framesPerSecond)
    {
        ChaseHandler chaser = Chaser("");
        (chaser.m_LookAtDirection, chaser.m_LookAtDirectionLerp) = (true, 0.1f);

        chaser.DoTrigger("");
        // One added step and then a tenth of a second: 1 + 3 steps at 30 frames, 1 + 12 at 120.
        Step(1 + framesPerSecond / 10, 1f / framesPerSecond);

        // The node is 10 aside and 10 ahead, hence 45 degrees. The lerp of 0.1 counts per sixtieth
        // of a second, six times here: 45 * (1 - 0.531) is about 21.1 degrees.
        Assert.Equal(45 * (1 - MathF.Pow(0.9f, 6)), chaser.Transform.Rotation.ToEuler().Y, 0.2f);
    }

    [Fact]
    public void TheEndOfItsChaseTurnsTheCameraBack()
    {
        ChaseHandler chaser = Chaser(""" "m_ActionType": "Finish" """, "");
        RunUntil(() => Hero.GameRunning);

        chaser.StartFollow_Callback();
        Assert.Equal(eControlState.Invert, Hero.ControlState);
        RunUntil(() => chaser.State == eChaseState.Complete);

        // It stays at 910, the first node, though a second lies at 920: Finish ends the chase
        // there.
        Assert.Equal((eControlState.Normal, 910), (Hero.ControlState, chaser.Transform.Position.Z));
    }

    /// <summary>Far ahead of the hero, with its nodes 10 to the right and 10 apart.</summary>
    private ChaseHandler Chaser(params string[] nodes)
    {
        AddFile("levels/far.course", "* ride\n-\nvolume@0,0,5000 finishes");
        Boot("far");
        RunUntil(GameController.State.Intro);
        // The nodes are siblings of the chaser and named by index, hence paths like ../0. Empty
        // fields leave a trailing comma, which the reader has to accept.
        string points = string.Join(',', nodes.Select((fields, i) => $$"""{ "m_TargetTransform": "../{{i}}", {{fields}} }"""));
        string places = string.Join(',', nodes.Select((_, i) => $$"""{ "name": "{{i}}", "position": [10, 0, {{10 + i * 10}}] }"""));
        SceneObject chase = MakeObject($$"""
            { "position": [0, 0, 900], "children": [{ "components": { "ChaseHandler": { "m_ChaseTriggered": true, "m_PathPoints": [{{points}}] } } }, {{places}}] }
            """);
        Step();
        return chase.GetComponentInChildren<ChaseHandler>()!;
    }
}
