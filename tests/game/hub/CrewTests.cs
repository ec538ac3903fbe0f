using static Zimbler.Hub.ShipHubController;

namespace Tests;

public sealed class CrewTests : CrewTest
{
    [Fact]
    public void AWalkTurnsFirstStepsAudiblyAndEndsOnItsPlace()
    {
        Board();
        ShipRoomBase room = Enter("Cockpit");
        Bring(ShipCharacters.Zimbler, room, RoomOffsets.CentreLeft);
        (float start, float? took, bool heard) = (Time.Now, null, false);
        List<string> clips = [];
        Hub.MoveCharacter(ShipCharacters.Zimbler, room, RoomOffsets.Right, CharacterFacing.Left, () => took = Time.Now - start);
        while (Time.Now < start + 4f)
        {
            Step();
            heard |= ClipOf(Pilot) == "Walking" && Pilot.GetComponentInChildren<CrewFigure>()!.GetComponent<AudioSource>()!.IsPlaying;
            if (clips.LastOrDefault("Idle_Start") != ClipOf(Pilot))
            {
                clips.Add(ClipOf(Pilot));
            }
        }

        Assert.Equal(["Turning", "Walking", "Turning", "Idle_Start"], clips);
        Assert.InRange(took!.Value, 2.15f, 2.4f);
        Assert.Equal((5f, CharacterFacing.Left, ShipCharacter.States.Idle, true), (MathF.Round(Pilot.Transform.Position.X, 2), Pilot.CurrentFacing, Pilot.CurrentState, heard));
    }

    [Fact]
    public void AWalkThatIsCutShortNeitherCallsBackNorJumpsNorGoesOnForEver()
    {
        Board();
        ShipRoomBase room = Room("Cockpit");
        List<string> calls = [];
        Hub.MoveCharacter(ShipCharacters.Zimbler, room, RoomOffsets.Left, CharacterFacing.Left, () => calls.Add("left"));
        Player.Wait(0.6f);
        float x = Pilot.Transform.Position.X;
        Hub.MoveCharacter(ShipCharacters.Zimbler, room, RoomOffsets.Centre, CharacterFacing.Right, () => calls.Add("back"));
        Player.WaitUntil(() => Pilot.CurrentState == ShipCharacter.States.Walking);
        Assert.InRange(Pilot.Transform.Position.X, x - 0.01f, x + 0.2f);
        Player.WaitUntil(() => calls.Count > 0);
        Assert.Equal(0f, Pilot.Transform.Position.X, 0.01f);

        Hub.MoveCharacter(ShipCharacters.Zimbler, room, RoomOffsets.Right, CharacterFacing.Right, () => calls.Add("right"));
        Player.Wait(0.3f);
        Hub.PlaceCharacter(ShipCharacters.Zimbler, room, RoomOffsets.Left, CharacterFacing.Right, false, null);
        Player.Wait(2f);
        Assert.Equal(["back"], calls);
        Assert.Equal(("Idle_Start", -5f), (ClipOf(Pilot), MathF.Round(Pilot.Transform.Position.X, 2)));
    }

    [Fact]
    public void WhoIsHiddenOrElsewhereIsPlacedAndEveryoneWhoWaitsIsCalledBack()
    {
        Board();
        List<string> calls = [];
        Hub.MoveCharacter(ShipCharacters.Zimbler, Room("Cockpit"), RoomOffsets.Centre, CharacterFacing.Left, () => calls.Add("there"));
        Hub.MoveCharacter(ShipCharacters.Mystery, Room("Cockpit"), RoomOffsets.Right, CharacterFacing.Left, () => calls.Add("hidden"));
        Hub.MoveCharacter(ShipCharacters.AI, Room("Transporter"), RoomOffsets.Right, CharacterFacing.Left, () => calls.Add("entered"));
        Assert.Equal(["there", "hidden"], calls);
        ShipCharacter ai = Hub.GetCharacter(ShipCharacters.AI)!;
        Assert.Equal(0f, Vector3.Distance(Room("Transporter").Transform.Position + new Vector3(5f, 3.2f, -0.5f), ai.Transform.Position), 0.01f);

        Player.WaitUntil(() => ClipOf(ai) == "Enter");
        ai.SetCharacterState(ShipCharacter.States.Happy, () => calls.Add("happy"));
        Player.WaitUntil(() => calls.Count > 2);
        Assert.Equal(["there", "hidden", "entered", "happy"], calls);
    }

    [Fact]
    public void TalkAlwaysEndsAndAMoodLasts()
    {
        Board();
        foreach (ShipCharacter figure in new[] { Pilot, Hub.GetCharacter(ShipCharacters.AI)! })
        {
            figure.SetCharacterIdleState(ShipCharacter.IdleStates.Sad);
            figure.StartTalking(3f, eVoiceEmotion.Default);
            Player.Wait(2.8f);
            Assert.Equal("Talking", ClipOf(figure));
            Player.Wait(1f);
            Assert.Equal((false, "Idle_Start", "Sad"), (figure.IsTalking, ClipOf(figure), ClipOf(figure, 2)));

            figure.StartTalking(9f, eVoiceEmotion.Default);
            figure.StopTalking();
            Player.Wait(1f);
            Assert.Equal((false, "Idle_Start"), (figure.IsTalking, ClipOf(figure)));

            figure.SetCharacterState(ShipCharacter.States.Cry, null);
            figure.StopTalking();
            Assert.Equal(ShipCharacter.States.Cry, figure.CurrentState);
        }
    }

    [Fact]
    public void ZimblerWearsTheLastOutfitAskedForAndKeepsItIfALoadFails()
    {
        Board();
        Player.WaitUntil(() => Pilot.OutfitName == CharacterManager.Instance.CurrentCharacter.CurrentCostume);
        SceneObject change = Pilot.Transform.Find("Change")!.SceneObject;
        Player.WaitUntil(() => !change.ActiveSelf);

        Hub.SetZimblerToOutfit("Deputy", upgrade: false);
        Hub.SetZimblerToOutfit("MossCap2", upgrade: true);
        Player.Wait(0.5f);
        Assert.Equal(("MossCap2", false), (Pilot.OutfitName, change.ActiveSelf));
        Assert.Equal(1, Pilot.Transform.Find("Size/Turn/Figure/Model/Body/Hat")!.ChildCount);

        Hub.SetZimblerToOutfit("Deputy", upgrade: false);
        Player.WaitUntil(() => change.ActiveSelf);
        Hub.SetZimblerToOutfit("NoSuchOutfit", upgrade: false);
        Player.Wait(1f);
        Assert.Equal("Deputy", Pilot.OutfitName);
        ExpectError("nosuchoutfit");
    }

    [Fact]
    public void ZimblerShrinksOnAPlinthAndBeamsInAtFullSize()
    {
        Board();
        Transform size = Pilot.Transform.Find("Size")!;
        Vector3 room = Room("Cockpit").Transform.Position;
        Hub.PlaceZimblerOnCostumePlinth(Room("Cockpit").CharacterParent, Vector3.UnitY);
        Hub.PlaceZimblerOnCostumePlinth(Room("Cockpit").CharacterParent, Vector3.UnitY);
        Assert.Equal(0.64f, size.LocalScale.X, 0.001f);

        foreach ((int teleporter, RoomOffsets slot) in new[] { (1, RoomOffsets.CentreLeft), (3, RoomOffsets.CentreRight), (7, RoomOffsets.Centre) })
        {
            Hub.PlaceZimblerInFrontOfTeleporter(room.X, room.Y, 1.5f, teleporter);
            Player.Wait(1f);
            Assert.Equal((slot, 1f, 1.5f), (Pilot.CurrentOffset, size.LocalScale.X, MathF.Round(Pilot.Transform.Position.X, 2)));
            Assert.True(Pilot.Transform.Find("Teleport")!.SceneObject.ActiveSelf);
        }

        Player.Wait(1f);
        Assert.False(Pilot.Transform.Find("Teleport")!.SceneObject.ActiveSelf);
    }
}
