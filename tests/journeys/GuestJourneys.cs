/*
 * Follows the visiting event guests: their arrival, a visit to their pod, a chase level and their
 * farewell. What the ship shows depends on the week, so the tests board at a chosen time and move
 * the clock on to bring about a change of guest. Pictures are taken between waits, since the hub
 * plays its sequences by itself.
 */
namespace Tests;

public sealed class GuestJourneys : GuestTest
{
    [Journey]
    public void Farewell()
    {
        BoardWith(EventID.A01, points: 100);
        // Moving to the week of B01 ends A01, and that brings up the popup with its last prizes.
        Clock.UtcNow = WeekOf(EventID.B01);
        Player.Patience = 40f;
        Player.WaitUntil(() => Top is EventRewardsPopup);
        Player.Wait(1.2f);
        Picture("last prizes");
        Assert.Contains(Texts.Of(LocalisationEnum.Event_Over), Player.Texts);
        Settle();
        Picture("the next guest");
    }

    [Journey]
    [InlineData(EventID.A01)]
    [InlineData(EventID.B01)]
    [InlineData(EventID.C01)]
    public void Visit(EventID id)
    {
        EventBase guest = BoardWith(id, points: 45);
        EventRoom pod = Pod(id);
        ZoomOut();
        Hub.SetCameraPosition(Eye.WithY(pod.Transform.Position.Y + 5f));
        Player.Wait(0.3f);
        Picture("docked");
        // Points 9.7 to either side of the pod must fall between 0 and 1 across the viewport, so
        // its full width is in view in whatever window shape the journey runs.
        Assert.All([-9.7f, 9.7f], edge => Assert.InRange(Hub.ShipCamera.WorldToViewport(pod.Transform.Position + new Vector3(edge, 0f, -3.2f)).X, 0f, 1f));
        Player.Click(pod);
        WaitUntilFree();
        Player.Wait(0.6f);
        Picture("inside");
        // With the 45 points given at boarding the sign must read as full, with the points needed
        // on both sides of the slash.
        Assert.Equal($"{guest.CurrentPointsNeeded}/{guest.CurrentPointsNeeded}", Sign("Score"));

        Player.Click("Gate");
        Player.WaitUntil(() => Player.CanClick("Close"));
        Picture("offer");
        Player.Click("Close");
        WaitUntilFree();
        Assert.Equal(pod.Transform.Position + new Vector3(0f, 4f, -25f), Eye);
    }

    [Journey(EnglishOnly = true)]
    public void AfterTheKing()
    {
        BoardWith(EventID.C01);
        Enter("C01EventRoom");
        Player.Click("Gate");
        // The popup alone is not enough: the hub must take clicks too, or the second click on the
        // gate, which starts the level, could be lost.
        Player.WaitUntil(() => Top is EventLevelPopup && Hub.TakesClicks);
        Player.Click("Gate");
        Player.WaitUntil(() => Game.state == GameController.State.LevelGameplay);
        Player.FramesPerSecond = 60f;
        Player.PlayToRow(3);
        Player.Play(0.2f);
        Picture("he drops a jelly");
        Player.PlayUntil(() => SceneObject.FindFirst<EventCollectToast>() is { SceneObject.ActiveSelf: true });
        Player.Play(0.5f);
        Picture("jellies are safe");
    }

    [Journey(EnglishOnly = true)]
    public void Arrival()
    {
        // Boards a day before A01 with C01 still in progress, so that a change of guest happens
        // while the player is on board.
        BoardAt(WeekOf(EventID.A01).AddDays(-1), () => Event(EventID.C01).EventInProgress = true);
        StayUntil(WeekOf(EventID.A01));
        Array.ForEach(["Next", "Next", "Next"], button => Player.Click(button));
        Player.WaitUntil(() => Hub.ShipRoomUnlocked("A01EventRoom"));
        // The waits add up: the pictures come 2, 5.3 and 8.6 seconds after the room unlocks, and
        // the player must not be free at any of them.
        foreach ((float seconds, string picture) in new[] { (2f, "from afar"), (3.3f, "docking"), (3.3f, "finale") })
        {
            Player.Wait(seconds);
            Assert.False(IsFree);
            Picture(picture);
        }

        Settle();
        Assert.Same(Pod(EventID.A01), Hub.SelectedRoom);
    }
}
