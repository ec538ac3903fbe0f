/*
 * Checks what the player sees: how the camera follows hops, dashes and sideways moves, avoids
 * ceilings, blends between behaviours, shakes and zooms. Tests of a moving view run a course and
 * sample Eye or the viewport frame by frame, often inside the condition given to RunUntil. The
 * others call StandStill first, so that a change in the camera comes from the tested call and not
 * from a hop.
 */
using static Zimbler.Player.PlayerController;

namespace Tests;

public sealed class LevelCameraTests : HeroTest
{
    /// <summary>
    /// Added to the feet to find the top of his head; half of it gives the middle of his body.
    /// </summary>
    private const float HeroHeight = 2.4f;

    /// <summary>
    /// Read anew at each use, so a test must copy it to a local before a step to compare positions.
    /// </summary>
    private static Vector3 Eye => Cameras.MainCameraTransform.Position;

    private static CameraBehaviourFollowStraight Running => (CameraBehaviourFollowStraight)Cameras.GetBehaviour(CameraFollowStraight)!;

    [Fact]
    public void OnLevelHopsTheViewDoesNotBobAndAfterAStepItTakesTheNewHeight()
    {
        Play([.. Straight(4), .. Enumerable.Repeat(new Row(Height: 3f), 3)]);
        // Two rows are passed before measuring, so that the camera has settled from the start.
        RunUntil(() => Feet.Z > 36f);
        float level = Eye.Y;

        // Watches up to just before z 72, where the last level hop ends and the climb to height 3
        // begins. A bob ends the wait at once, so that the next line sees it and not a view that
        // has come back.
        RunUntil(() => Feet.Z > 71f || MathF.Abs(Eye.Y - level) > 0.01f);
        Assert.Equal(level, Eye.Y, 0.01f);
        RunUntil(() => Feet.Z > 108f);

        Assert.Equal(level + 3f, Eye.Y, 0.1f);
    }

    [Theory]
    [InlineData("Trampoline", 0f)]
    [InlineData("Trampoline", 6f)]
    [InlineData("TrampolineX2", 0f)]
    public void OnTheHighestHopsAtTopSpeedHeStaysInView(string platform, float step)
    {
        Play([.. Straight(3), new Row(platform), new Row(Height: step), new Row(Height: step), new Row(Height: step)]);
        Hero.GameMinVelocity = 34f;

        float highest = 0f;
        // The condition doubles as a probe: it runs frame by frame and keeps the highest point of
        // the head, up to the second row after the platform.
        RunUntil(() =>
        {
            highest = MathF.Max(highest, Cameras.MainCamera.WorldToViewport(Feet + Vector3.UnitY * HeroHeight).Y);
            return Feet.Z > 108f;
        });

        // Viewport heights run from 0 at the bottom to 1 at the top, so at most 0.92 leaves a
        // margin above his head.
        Assert.InRange(highest, 0.5f, 0.92f);
    }

    [Theory]
    [InlineData("Normal", 0.3f)]
    [InlineData("Normal", 0.95f)]
    [InlineData("Trampoline", 0.2f)]
    [InlineData("Trampoline", 0.6f)]
    [InlineData("Trampoline", 1.1f)]
    public void ADashTakesTheViewAlongWithoutAJerk(string platform, float share)
    {
        // A share above 1 means that the dash starts beyond the next row, so that row is left
        // empty for the trampoline's long leap to pass over it. With 1.1 the dash comes at z 37.8,
        // past the row at z 36.
        Play([new Row(platform), new Row(share > 1f ? null : "Normal"), .. Straight(4)]);
        RunUntil(() => Feet.Z > (1f + share) * RowData.Depth);
        (Vector3 place, Vector3? speed, float worst) = (Eye, null, 0f);
        // This frame without a dash supplies the first speed, against which the first frame of the
        // dash is compared.
        Step();
        Assert.True(Hero.DashSkill());
        RunUntil(() =>
        {
            Vector3 speedNow = (Eye - place) / FrameTime;
            // A jerk is a change of velocity between two frames. The first sample is compared with
            // itself and gives 0, as there is no earlier one.
            worst = MathF.Max(worst, Vector3.Distance(speedNow, speed ?? speedNow));
            (place, speed) = (Eye, speedNow);
            return Feet.Z > 5f * RowData.Depth;
        });

        Assert.InRange(worst, 0f, 4f);
    }

    [Fact]
    public void TheViewMovesSidewaysOnlyAsFarAsTheHeroHasLeftItsMiddleBand()
    {
        StandStill();
        Hero.SetPositionAndOrientation(Feet.WithX(0.4f));
        Run(1f);
        // Exactly 0: inside the band the camera must not creep after him at all.
        Assert.Equal(0f, Eye.X);

        Hero.SetPositionAndOrientation(Feet.WithX(9f));
        Run(2f);

        // The camera stops as soon as he is back at the band's edge, 0.06 of the width right of
        // the middle, and does not centre him.
        Assert.Equal(0.56f, Cameras.MainCamera.WorldToViewport(Feet).X, 0.005f);
    }

    [Fact]
    public void TheCameraDucksUnderACeilingAndRisesAfterIt()
    {
        StandStill();
        var authored = (Running.m_Distance, Running.m_Height, Running.m_Pitch);
        // A thin slab at the height of the camera, reaching from its place to 20 units ahead.
        BoxCollider ceiling = Block(Eye + new Vector3(0f, 0f, 10f), new Vector3(20f, 0.1f, 20f), HeroLayers.Track);
        Run(1.2f);
        Assert.Equal(20f, Running.m_Pitch);

        ceiling.Enabled = false;
        Run(1.2f);

        // Ducking changes the behaviour's own fields, so they must return to exactly these values,
        // or repeated ceilings would shift the view for good.
        Assert.Equal(authored, (Running.m_Distance, Running.m_Height, Running.m_Pitch));
    }

    [Fact]
    public void ASwitchInTheMiddleOfABlendGoesOnFromWhereTheCameraIsAndAtItsSpeed()
    {
        StandStill();
        Hero.ReverseGame(true);
        Run(0.5f);
        Vector3 before = Eye;
        // Two positions one frame apart give the camera's velocity in the middle of the blend.
        Step();
        (Vector3 eye, Quaternion view) = (Eye, Cameras.MainCameraTransform.Rotation);

        Hero.SetCameraState(CameraFollowFall, true);
        Step();

        // The camera is expected one more such step ahead; a blend that restarted from rest or
        // from an end point would miss this.
        Assert.InRange(Vector3.Distance(eye + (eye - before), Eye), 0f, 0.2f);
        Assert.InRange(Rotations.Angle(view, Cameras.MainCameraTransform.Rotation), 0f, 1f);
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(720, 1280)]
    public void HeStaysInViewWhileItTurnsRoundAndBack(int width, int height)
    {
        Screen.SetSize(width, height);
        StandStill();
        foreach (bool reverse in (bool[])[true, false])
        {
            Hero.ReverseGame(reverse);
            RunUntil(() =>
            {
                // Z is the distance in front of the camera. The check is made all through the
                // blend, because a path through or past the hero would not show at its end.
                Vector3 seen = Cameras.MainCamera.WorldToViewport(Feet + Vector3.UnitY * HeroHeight / 2f);
                Assert.True(seen.Z > 5f && seen.X is > 0.2f and < 0.8f && seen.Y is > 0.1f and < 0.9f, $"He is at {seen} of the view.");
                return !Cameras.InTransition;
            });
        }
    }

    [Fact]
    public void OnlyAFinishedBlendSetsTheControlsEvenOneOfNoLengthInAPause()
    {
        StandStill();
        // With false the camera cuts over without a blend, and so the controls that StandStill
        // switched off stay off.
        Cameras.BeginUse(CameraFollowReverse, false);
        Step();
        Assert.Equal(eControlState.Off, Hero.ControlState);

        Time.Scale = 0f;
        Step();
        // A blend of zero seconds while time stands still has no progress to divide by, yet it
        // must finish, set the controls and leave a finite position.
        Cameras.BeginUse(CameraFollowFall, 0f);
        Step();

        Assert.Equal((eControlState.Normal, false), (Hero.ControlState, Cameras.InTransition));
        Assert.True(float.IsFinite(Eye.Length()));
    }

    [Fact]
    public void WhatHeHasPassedDissolvesBeforeTheCameraAndWhatIsStillToComeStays()
    {
        Play(Straight(4));
        RunUntil(() => Feet.Z > 20f);
        // The limit must stay nearer than the hero himself, or he would dissolve with what he has
        // passed.
        Assert.InRange(Cameras.MainCamera.PassingDistance, 5f, Feet.Z - Eye.Z);

        Cameras.BeginUse(CameraFollowReverse, false);
        Step();

        Assert.Equal(0f, Cameras.MainCamera.PassingDistance);
    }

    [Fact]
    public void AnUnknownNameChangesNothing()
    {
        StandStill();

        Cameras.BeginUse("FollowNobody", 2f);

        ExpectError("Unknown Camera Behaviour: FollowNobody");
        Assert.Equal(Running, Cameras.CurrentBehaviour);
    }

    [Fact]
    public void AWeakerShakeDoesNotProlongAStrongerOneAndNoneLeavesTheCameraAside()
    {
        StandStill();
        Vector3 rest = Eye;

        Cameras.DoCameraShake(0.5f, 1f);
        // Half as strong but ten times as long. Were its 5 seconds added to the first shake, the
        // camera would still tremble after the half second below.
        Cameras.DoCameraShake(5f, 0.5f);
        Step(2);
        Assert.True(Vector3.Distance(rest, Eye) > 0.1f);
        Run(0.5f);

        Assert.InRange(Vector3.Distance(rest, Eye), 0f, 1e-3f);
    }

    [Fact]
    public void APulseWidensTheViewAndGivesItBack()
    {
        StandStill();
        float plain = Cameras.MainCamera.FieldOfView;

        Spawn<FOVPulse>();
        Run(0.7f);
        Assert.Equal(plain + 20f, Cameras.MainCamera.FieldOfView, 0.05f);
        Run(0.75f);

        // Equal without tolerance, so that one pulse after another cannot widen the view step by
        // step.
        Assert.Equal(plain, Cameras.MainCamera.FieldOfView);
    }

    [Fact]
    public void ACutsceneCameraGlidesToANewNodeAndFreezesWhenItsParentShrinks()
    {
        StandStill();
        var cutscene = (CameraBehaviourFollowCutscene)Cameras.GetBehaviour("FollowCutscene")!;
        Transform holder = new SceneObject("Holder").Transform;
        Transform node = Spawn<CameraFollowNode>(parent: holder).Transform;
        node.Position = Vector3.UnitZ * 10f;
        // Puts the camera at z 2 to start from, while the node waits at z 10.
        cutscene.NewCameraPositon(holder, Vector3.UnitZ * 2f, 5f);
        Cameras.BeginUse(cutscene, false);

        cutscene.NewCameraPositon(node, Vector3.Zero, 1f);
        Run(0.5f);
        // Half of the one second glide from z 2 to z 10 is z 6.
        Assert.Equal(6f, Eye.Z, 0.01f);
        Run(0.6f);
        // Halving the holder moves its child node from z 10 to z 5; the camera must stay at 10 and
        // not be dragged along.
        holder.LocalScale = new Vector3(0.5f);
        Step();

        Assert.Equal(10f, Eye.Z);
    }

    private void StandStill()
    {
        Play(Straight(2));
        Hero.StopJumping = true;
        // Long enough for the single hop to end and the camera to come to rest.
        Run(3f, 0.05f);
        // Set last, as a known value from which a test can tell whether a blend has set the
        // controls.
        Hero.ControlState = eControlState.Off;
    }
}
