/*
 * Checks platforms that move by trigger, by time or in step with the hero, and things that react
 * to his landing. The simpler tests build one mover from JSON, let game time run and compare its
 * position with a value worked out by hand. Those that need a hero play a short course first,
 * written as one line of text for each row.
 */
namespace Tests;

public sealed class MoverTests : CourseTest
{
    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 2)]
    public void ATriggeredTweenRunsThroughItsPosesAndTellsOfBeginAndEnd(bool multi, int runs)
    {
        // The curve counts in poses: 0 is the start, 1 the place where the object was built, 2 the
        // end. Halfway through the two seconds it reads 1.5, so Y is halfway from 0 to 6.
        var tween = MakeObject<PlatformMovmentTween>("""
            "m_Triggered": true, "m_TriggerTime": 2, "m_StartPos": [-4, 0, 0], "m_EndPos": [0, 6, 0], "m_TweenPosCurve": [[0, 0], [0.5, 1.5], [1, 2]]
            """);
        TriggerEar begin = Spawn<TriggerEar>(), end = Spawn<TriggerEar>();
        (tween.m_MultiTrigger, tween.m_TriggerObject, tween.m_TriggerEndObject) = (multi, begin.SceneObject, end.SceneObject);
        Run(1);
        // Neither a second of waiting nor a trigger with another name may set it off.
        tween.DoTrigger("Landing");
        Step();
        Assert.Equal(new Vector3(-4, 0, 0), tween.Transform.Position);

        tween.DoTrigger("");
        Run(1);
        // A trigger during the run must not start it over, or the 1.1 seconds that follow would
        // not bring it to its end.
        tween.DoTrigger("");
        Assert.Equal(3, tween.Transform.Position.Y, 0.01f);
        Run(1.1f);
        Assert.Equal(new Vector3(0, 6, 0), tween.Transform.Position);

        // Now that the first run is over, this starts a second one only with m_MultiTrigger; begin
        // and end are then told twice each.
        tween.DoTrigger("");
        Run(2.1f);
        Assert.Equal((runs, runs), (begin.Heard.Count, end.Heard.Count));
        tween.ResetObject();
        Assert.Equal(new Vector3(-4, 0, 0), tween.Transform.Position);
    }

    [Fact]
    public void AMoverThatWasSwitchedOffGoesOnFromWhereItWasWithoutALeap()
    {
        var mover = MakeObject<PlatformMovmentVelocity>(""" "m_PositionVelocity": [10, 0, 0] """);
        Run(1);
        mover.SceneObject.SetActive(false);
        Run(5);

        mover.SceneObject.SetActive(true);
        // Init runs a second time in mid-course and must not put the mover back at its start.
        mover.Init();
        Run(1);

        // Two active seconds at 10 a second make 20; with the five switched off it would be 70.
        Assert.Equal(20, mover.Transform.Position.X, 0.5f);
    }

    [Fact]
    public void ABounceTurnsRoundAtAContact()
    {
        var bounce = MakeObject<PlatformMovmentBounce>(""" "m_StartPos": [-8, 0, 0], "m_SpeedSeconds": 4 """);
        Run(2);
        // It covers the 8 units to its own place in 4 seconds, so it is at -4 after two; turned
        // round there, one more second takes it back to -6.
        Assert.Equal(-4, bounce.Transform.Position.X, 0.1f);

        bounce.SceneObject.SendMessage(Physics.ContactBegun);
        Run(1);

        Assert.Equal(-6, bounce.Transform.Position.X, 0.1f);
    }

    [Fact]
    public void WhatMovesInStepWithHimDependsOnHisPlaceAloneWheneverItWasSetUp()
    {
        Play("* run\nStartLine\nWide\nWide\nWide\nWide\nFinish");
        Player.PlayToRow(1);
        // The movers are made while he is already between rows, so a position counted from their
        // own creation would come out wrong.
        Run(0.3f);
        SceneObject made = MakeObject("""
            { "position": [0, 0, 72], "children": [
              { "components": { "PlatformMovmentBounce": { "m_PlayerSync": true, "m_CurveOffset": 2, "m_StartPos": [-18, 0, 0] } } },
              { "components": { "PlatformMovmentTween": { "m_ArcDistanceScale": 4, "m_Activation": [0.5, 0.75], "m_StartPos": [-18, 0, 0] } } },
              { "rotation": [0, 90, 0], "components": { "PlatformMovmentVelocity": { "m_PlayerSync": true, "m_SpeedMultiplier": 0.5 } } }] }
            """);

        Player.PlayUntil(() => Hero.CurrentPlayerPosition.Z > 45);

        float z = Hero.ModelPosition.Position.Z;
        // With z just past 45 the three stand near -9, -9 and -13.5. The first two reach 0 at z =
        // 54, the third when he reaches their own depth of 72; it moves along X because it is
        // turned by 90 degrees, and at half his speed.
        Assert.Equal([z - 54, z - 54, (z - 72) / 2], made.Transform.Children.ToArray().Select(child => child.Position.X), (a, b) => MathF.Abs(a - b) < 0.4f);
    }

    [Fact]
    public void AResetPinsEachAxisInItsOwnSpace()
    {
        SceneObject parent = MakeObject("""
            { "position": [10, 10, 10], "children": [{ "components": { "PlatformResetPosition": { "m_XAxis": "World", "m_Position": [2, 1, 0] } } }] }
            """);
        // The parent goes to (20, 20, 20). X is pinned in the world and stays 2, while Y and Z are
        // pinned beside the parent and become 20 + 1 and 20 + 0.
        parent.Transform.Position *= 2;

        parent.BroadcastMessage("DoUpdate");

        Assert.Equal(new Vector3(2, 21, 20), parent.Transform.GetChild(0).Position);
    }

    [Fact]
    public void FirefliesScatterAtALandingNearThem()
    {
        SceneObject[] level = Play("* run\nStartLine\nWide\nWide fireflies fireflies@20\nWide\nFinish");

        Player.PlayToRow(2);
        Run(0.5f);

        // Both swarms are in the row where he lands, but only the one without an offset may rise
        // above 8.
        Assert.Equal([6, 0], All<FireflyBehaviour>(level).Select(swarm => swarm.m_Instances.Count(firefly => firefly.m_Instance!.Position.Y > 8)));
    }

    /// <summary>
    /// Nothing is played here; the words only have to be read and built into rows.
    /// </summary>
    [Fact]
    public void EveryWordForMoversAndTriggersCanBeRead() => Assert.NotEmpty(BuildRows("""
        Wide#a spins first-time | Wide#b launched:1 | Wide#c leaves:y=3 briefly | Wide#d paces
        volume after:2 again calls:#a,Init plays:#b,wave fires:#c,1,Open
        """));
}
