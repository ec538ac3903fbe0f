/*
 * Tests how the ship's camera moves by wheel, by drag and by code, what blocks it, and what it and
 * the other cameras draw. Positions are compared through Eye, and the room or ship view through
 * the hub's camera state. A camera move locks input while it runs, so the tests wait for it to end
 * or check that an interrupted move has released its locks. The last tests look at layers,
 * recorded draw batches and triangle counts instead of movement.
 */
using static Zimbler.Hub.ShipHubController;

namespace Tests;

public sealed class ShipCameraTests : ShipTest
{
    [Fact]
    public void TheWheelLeavesARoomAndEntersTheOneInTheMiddle()
    {
        Board(Save.HalfPlayed);
        Assert.True(Room("Shop").FadePanelAnimator!.GetBool("Visible"));

        Player.Scroll(-1f);
        Player.Wait(1f);
        // One notch moves the camera back but does not yet leave the room view.
        Assert.Equal((-31.25f, CameraState.RoomView), (Eye.Z, Hub.CurrentCameraState));
        ZoomOut();
        Assert.Equal((-80f, CameraState.ShipView), (Eye.Z, Hub.CurrentCameraState));
        Assert.False(Room("Shop").FadePanelAnimator!.GetBool("Visible"));

        // The height decides which room the wheel enters, so the camera is put near the middle of
        // the shop before zooming in.
        Hub.SetCameraPosition(Eye.WithY(Room("Shop").Transform.Position.Y + 2f));
        Player.Scroll(6f);
        Player.Wait(1.5f);
        Assert.Equal((Room("Shop"), Room("Shop").Transform.Position + new Vector3(0f, 4f, -25f)), (Hub.SelectedRoom, Eye));
    }

    [Fact]
    public void ADragCoastsToAnotherRoomAndAShortOneIsNoClick()
    {
        Board(Save.HalfPlayed);
        Enter("Transporter");

        // The drag starts on something clickable and covers three hundredths of the screen; taken
        // for a click, it would open a panel and the ship would not be free.
        Player.Drag("Spotted Beans", new Vector2(0.03f, 0f));
        Player.Wait(1.5f);
        Assert.True(IsFree);

        Player.Drag(new Vector2(0.5f, 0.8f), new Vector2(0f, -0.5f), 0.15f);
        float released = Eye.Y;
        Player.Wait(0.1f);
        // The pointer is already up, so a further rise of more than one unit is the camera
        // coasting.
        Assert.True(Eye.Y > released + 1f);
        Player.Wait(2f);
        Assert.NotSame(Room("Transporter"), Hub.SelectedRoom);
        // After coasting, the camera settles on the room's own view, four units above its
        // position.
        Assert.Equal(Hub.SelectedRoom!.Transform.Position.Y + 4f, Eye.Y);
    }

    [Fact]
    public void ADragThatFollowsAnotherWithinAFrameGoesOnFromThere()
    {
        Board(Save.Finished);
        ZoomOut();
        var low = new Vector2(Screen.Width * 0.6f, Screen.Height * 0.4f);
        Vector2 high = low with { Y = Screen.Height * 0.8f };
        InputFeed.PointerDown(Input.MousePointer, low);
        Step();
        Player.Glide(high);
        float afterOne = Eye.Y;

        // Up and down reach the game in the same frame. If the jump from high back to low counted
        // as movement, the second glide would merely undo it and end near afterOne.
        InputFeed.PointerUp(Input.MousePointer, high);
        InputFeed.PointerDown(Input.MousePointer, low);
        Step();
        Player.Glide(high);
        Assert.True(Eye.Y < afterOne - 5f, $"It went from {afterOne} to {Eye.Y}.");
    }

    [Fact]
    public void NeitherWheelNorDragMovesItUnderAPopupOrALock()
    {
        Board();
        Vector3 before = Eye;

        Hub.PreventCameraMovement();
        ZoomOut();
        Player.Drag(new Vector2(0.5f), new Vector2(0.2f));
        // The lock is lifted before the popup opens, so each of the two obstacles is tried alone.
        Hub.AllowCameraMovement();
        Player.Open<LivesPopup>();
        ZoomOut();

        Assert.Equal(before, Eye);
    }

    /// <summary>
    /// Four moves end in four ways: replaced, completed, interrupted by a drag, and started with
    /// the camera switched off. The completed one alone may call back.
    /// </summary>
    [Fact]
    public void OnlyTheLastMoveCallsBackAndNoneLeavesItsLocks()
    {
        Board();
        List<string> ended = [];

        Hub.MoveCameraTo(Eye.WithZ(-20f), 1f, false, () => ended.Add("replaced"));
        Hub.MoveCameraTo(Eye.WithZ(-22f), 0.1f, false, () => ended.Add("last"));
        Assert.False(Hub.TakesClicks);
        // Longer than the one second of the replaced move, so its callback would have been heard
        // by now.
        Player.Wait(1.2f);

        Hub.MoveCameraTo(Eye.WithZ(-20f), 5f, false, () => ended.Add("touched"));
        // Without this the lock of the running move would keep the drag from taking over.
        Hub.AllowCameraMovement();
        Player.Drag(new Vector2(0.5f), new Vector2(0.05f, 0f));
        Assert.True(IsFree);

        Hub.ShipCamera.SceneObject.SetActive(false);
        Hub.MoveCameraTo(Eye, 0f, false, () => ended.Add("off"));
        // Outlasts the five seconds of the interrupted move, in case its callback is still
        // pending.
        Player.Wait(6f);
        Assert.Equal(["last"], ended);
    }

    [Fact]
    public void ACloseUpThatNobodyEndsGoesBackToItsRoom()
    {
        Board();
        Hub.SetCameraState(CameraState.CharacterView);
        // Asked for before the popup opens, the return still has to wait until the popup has
        // closed.
        Hub.ReturnToRoomAfterSpeech();
        LivesPopup speech = Player.Open<LivesPopup>();
        Player.Wait(2f);
        Assert.Equal(CameraState.CharacterView, Hub.CurrentCameraState);

        speech.PopSelf();
        WaitUntilFree();
        Assert.Equal(CameraState.RoomView, Hub.CurrentCameraState);
    }

    [Fact]
    public void NoOtherCameraSeesTheShipAndItsOwnSeesAllOfIt()
    {
        Board(Save.Finished);
        List<Drawable> parts = [];
        Hub.GetComponentsInChildren(parts, includeInactive: true);

        // Inactive parts are checked too, and the paths are selected so that a failure names the
        // parts on a wrong layer.
        Assert.Empty(parts.Where(part => !Hub.ShipCamera.Mask.Contains(part.SceneObject.Layer)).Select(part => part.SceneObject.Path));
        Assert.Equal(0, CameraController.Instance.MainCamera.Mask & Hub.ShipCamera.Mask);
    }

    [Fact]
    public void BesideTheShipLiesThePlanetOnWhichThePlayerIsAsTheMapShowsIt()
    {
        Board(Save.HalfPlayed);
        List<string> inPictures = [];
        // The painter is replaced by one that notes the mesh paths of whatever is drawn into the
        // target called Film.
        Camera.Painter = camera =>
        {
            var seen = new DrawList();
            seen.Gather(camera);
            inPictures.AddRange(camera.Target is { Name: "Film" } ? seen.Batches.ToArray().Select(batch => batch.Mesh.Path) : []);
        };
        // The planet changes after boarding, so the picture has to follow when the player comes
        // back from the map.
        GameProgress.Instance.CurrentPlanet = 1;
        Player.OpenMap();
        PlanetMenuController.Instance.BackToShip();
        Player.WaitUntil(() => inPictures.Count > 0);

        Assert.Equal(["map/cinderglass/ground"], inPictures.Where(path => path.EndsWith("/ground")));
    }

    [Fact]
    public void TheFullShipFromAfarStaysUnderItsTriangles()
    {
        // Each room is raised to its highest level, so that the count is taken from a fully built
        // ship.
        Board(Save.Finished, () => Hub.Rooms.ToList().ForEach(room => RecordOf(room.ID.ID).CurrentLevel = room.MaxLevel));
        Assert.InRange(TrianglesOfTheWholeShip(), 10_000, 100_000);
    }
}
