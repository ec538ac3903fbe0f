/*
 * Checks the components that follow, watch or chase the hero, on one short course that the
 * constructor starts. A test makes an object with the component, moves the hero by playing on or
 * through Place, and compares where the object ends up or faces. Place teleports him and lets two
 * frames pass, so that components which react a frame later have caught up.
 */
using static Zimbler.Player.PlayerController;

namespace Tests;

public sealed class FollowerTests : CourseTest
{
    public FollowerTests() => Play("* run\nStartLine\nWide\nWide\nWide\nFinish");

    [Fact]
    public void AFollowerRidesTheHerosHopsAndStaysPutBeyondTheTrail()
    {
        Transform near = MakeObject<FollowObject>(""" "m_Distance": 8 """).Transform;
        // The trail is not yet 500 units long, so this follower has no place to go to and stays at
        // the origin.
        Transform far = MakeObject<FollowObject>(""" "m_Distance": 500 """).Transform;

        RunUntil(() => Track.RowCurrentIndex == 2);

        Assert.InRange(Hero.ModelPosition.Position.Z - near.Position.Z, 6f, 8f);
        Assert.InRange(near.Position.Y, 3f, 4f);
        Assert.Equal(Vector3.Zero, far.Position);

        Hero.SetPositionAndOrientation(new Vector3(3, 0, 50));
        // After the teleport the trail runs straight behind him, so 10 units back from Z = 50 is
        // 40, at his new X.
        FollowManager.Instance.UpdateDistance(10f, far);
        Near.Equal(new Vector3(3, 0, 40), far.Position);
    }

    [Fact]
    public void FollowersTakeHisPlace()
    {
        Transform lane = MakeObject<FollowPlayer>(""" "m_FollowZ": false """).Transform;
        Transform model = MakeObject<FollowPlayerModel>("").Transform;
        Transform bone = MakeObject<FollowBone>(""" "m_BoneName": "Model/Body" """).Transform;

        Place(3, 2, 9);

        // With m_FollowZ off the lane follower takes over his X alone; it ignores his height of 2
        // as well.
        Near.Equal(new Vector3(3, 0, 0), lane.Position);
        Near.Equal(new Vector3(3, 2, 9), model.Position);
        Near.Equal(Hero.RigTransformRoot!.Parent!.Find("Model/Body")!.Position, bone.Position);
    }

    [Fact]
    public void ALandmarkComesNearerAndKeepsItsDirection()
    {
        Transform tower = new SceneObject("Tower").Transform;
        tower.Position = new Vector3(30, -20, 150);
        tower.SceneObject.AddComponent<Landmark>();
        Step(2);
        // A landmark is drawn smaller and nearer by the same factor, so dividing its offset from
        // the camera by its scale gives the real offset back. X and Y must stay at 30 and -20
        // while the scale grows.
        Vector3 Seen() => (tower.Position - CameraController.Instance.MainCameraTransform.Position.WithX(0f)) / tower.LocalScale.X;
        (Vector3 seen, float size) = (Seen(), tower.LocalScale.X);

        RunUntil(() => Track.RowCurrentIndex == 3);

        Assert.InRange(tower.LocalScale.X, size + 0.1f, 1.4f);
        Near.Equal(new Vector3(30, -20, 0), seen.WithZ(0f));
        Near.Equal(new Vector3(30, -20, 0), Seen().WithZ(0f));
    }

    [Theory]
    [InlineData(60)]
    [InlineData(-60)]
    public void ATallWindowShowsALandmarkThatStandsFarAside(float aside)
    {
        // The narrow picture would cut off a tower 60 units aside, so it has to be drawn within
        // the middle eight tenths of the width.
        Screen.SetSize(720, 1280);
        Transform tower = new SceneObject("Tower").Transform;
        tower.Position = new Vector3(aside, -20, 150);
        tower.SceneObject.AddComponent<Landmark>();

        Step(2);

        Assert.InRange(CameraController.Instance.MainCamera.WorldToViewport(tower.Position).X, 0.1f, 0.9f);
    }

    [Fact]
    public void AReferenceIsFollowedAtItsOffsetOnceItIsFound()
    {
        FollowReference follower = MakeObject<FollowReference>(""" "m_ResolvableTransformReference": { "m_HierarchyPath": "/Kite" } """);
        // There is no Kite yet, so the follower switches itself off.
        Assert.False(follower.Enabled);

        Transform kite = new SceneObject("Kite").Transform;
        kite.Position = new Vector3(1, 5, 0);
        // The message makes it look again and take the present offset. The kite then moves by one
        // unit in Z, and the follower must move by just that, not to the kite's own place.
        follower.SceneObject.BroadcastMessage("ResetFollowObject");
        kite.Position += Vector3.UnitZ;
        Step(2);

        Near.Equal(Vector3.UnitZ, follower.Transform.Position);
    }

    /// <summary>
    /// At (10, 20, 10) the turn about Y is 45 degrees whatever the height. The other watchers stop
    /// at 30: 45 becomes 30, and a hero directly to the left, at -90, gives -30.
    /// </summary>
    [Theory]
    [InlineData("LookAtOnAxis", """{ "m_Axis": "Y" }""", 10, 20, 10, 45)]
    [InlineData("LookAtPlayer", "{}", 10, 0, 10, 30)]
    [InlineData("LookAtPlayer", "{}", 0, 0, 10, 0)]
    [InlineData("BoneLookAtPlayer", "{}", -10, 0, 0, -30)]
    public void WatchersTurnOnlyAsFarAsTheyMay(string watcher, string fields, float x, float y, float z, float yaw)
    {
        Transform head = MakeObject($$"""{ "components": { "{{watcher}}": {{fields}} } }""").Transform;

        Place(x, y, z);

        Near.Equal(Rotations.Euler(0, yaw, 0).Rotate(Vector3.UnitZ), head.Forward, 1e-3f);
    }

    [Theory]
    [InlineData(30)]
    [InlineData(144)]
    public void AMineSlidesAsFastAtAnyFrameRateAndStopsAtTheEndOfItsBand(int framesPerSecond)
    {
        Place(9, 0, 0);
        // The component sits on a child and moves its parent through m_RootTransform; the child's
        // world position moves along.
        PlayerTrack mine = MakeObject("""{ "children": [{ "components": { "PlayerTrack": { "m_RootTransform": "..", "m_XBounds": [-4, 4] } } }] }""")
            .GetComponentInChildren<PlayerTrack>()!;

        Run(0.5f, 1f / framesPerSecond);
        // About 6 units a second at either frame rate. The hero at 9 is out of reach, so the mine
        // ends at its bound of 4.
        Assert.InRange(mine.Transform.Position.X, 2.8f, 3.1f);
        Run(4f);
        Assert.Equal(4f, mine.Transform.Position.X, 0.01f);

        mine.UnFollowPlayer();
        Run(4f);
        Assert.Equal(0f, mine.Transform.Position.X, 0.01f);
    }

    [Fact]
    public void ASpiderStepsAtALandingRestsAndStopsListeningWhenItIsGone()
    {
        int Listeners() => Hero.CharacterActionCallback!.GetInvocationList().Length;
        int before = Listeners();
        PlayerActionTrack spider = MakeObject<PlayerActionTrack>(""" "m_MoveTime": 0.2, "m_WaitNextMove": 1, "m_XBounds": [-3, 3] """);
        float StepsTo(float lane)
        {
            Place(lane, 0, 0);
            Hero.NotifyActionChanged(eAction.Land);
            // Long enough for the move of 0.2 s, but shorter than the rest of 1 s.
            Run(0.6f);
            return spider.Transform.Position.X;
        }

        // The order matters. The first landing at 8 is held to the bound of 3, the second falls
        // within the rest and is ignored, and by the third the rest is over.
        Assert.Equal([3f, 3f, -1f], new[] { StepsTo(8), StepsTo(0), StepsTo(-1) });

        spider.SceneObject.Destroy();
        Step();
        // A listener left behind would be called for a destroyed object at the next action.
        Assert.Equal(before, Listeners());
    }

    private void Place(float x, float y, float z)
    {
        Hero.SetPositionAndOrientation(new Vector3(x, y, z));
        Step(2);
    }
}
