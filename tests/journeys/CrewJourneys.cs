/*
 * Pictures the ship's crew at rest, in every feeling, walking, coming and going, and speaking. The
 * first two journeys clear the cockpit, line up a few characters with Bring and move the camera in
 * front of them. The pictures are taken at fixed waits, while callbacks that count up tell when
 * the whole row has finished. Changed clip lengths can therefore shift what a picture shows.
 */
using static Zimbler.Hub.ShipHubController;

namespace Tests;

public sealed class CrewJourneys : CrewTest
{
    /// <summary>Five at a time: moments of their own lives, then every feeling.</summary>
    [Journey(Once = true)]
    [InlineData(0)]
    [InlineData(5)]
    [InlineData(10)]
    public void LivesAndFeelings(int first)
    {
        Board();
        ShipRoomBase room = Enter("Cockpit");
        // Hides those already aboard, so that only the row brought in below is in the picture.
        Hub.Characters.ToList().ForEach(figure => figure.DeactivateObject());
        // The place in the row, 0 to 4, serves as the room offset. The first two face right and
        // the others left, so they look towards each other.
        List<ShipCharacter> row = [.. Everybody.Skip(first).Take(5).Select((id, place) => Bring(id, room, (RoomOffsets)place, place < 2 ? CharacterFacing.Right : CharacterFacing.Left))];
        Hub.SetCameraPosition(room.Transform.Position + new Vector3(0f, 3.4f, -16f));
        // The waits add up, so the pictures fall at 1, 1.8, 2.8, 3.6, 4.7 and 7.5 seconds.
        foreach (float seconds in new[] { 1f, 0.8f, 1f, 0.8f, 1.1f, 2.8f })
        {
            Player.Wait(seconds);
            Picture("life");
        }

        // Relies on the order of the enum: every state from Ok upwards is treated as a feeling.
        foreach (ShipCharacter.States feeling in Enum.GetValues<ShipCharacter.States>().Where(state => state >= ShipCharacter.States.Ok))
        {
            int rested = 0;
            row.ForEach(figure => figure.SetCharacterState(feeling, () => rested++));
            Player.Wait(0.15f);
            // The chirps must sound just when the pilot is in this row, since no other character's
            // feeling may set them off.
            Assert.Equal(row.Contains(Pilot), Pilot.Transform.Find("Chirps")!.GetComponent<AudioSource>()!.IsPlaying);
            Player.Wait(0.55f);
            Picture($"{feeling}");
            Assert.All(row, figure => Assert.Equal($"{feeling}", ClipOf(figure)));
            // Each figure reports once when its feeling is over; the next one starts only after
            // the whole row has.
            Player.WaitUntil(() => rested == row.Count);
            // Back at rest, the second clip is named after the character, so each one has its own
            // idle movement.
            Assert.All(row, figure => Assert.Equal(("Idle_Start", $"{figure.ID}", ShipCharacter.States.Idle), (ClipOf(figure), ClipOf(figure, 1), figure.CurrentState)));
        }
    }

    /// <summary>Three at a time, two places to the right.</summary>
    [Journey(Once = true)]
    public void Walking()
    {
        Board();
        ShipRoomBase room = Enter("Cockpit");
        Hub.SetCameraPosition(room.Transform.Position + new Vector3(0f, 3.4f, -16f));
        Hub.Characters.ToList().ForEach(figure => figure.DeactivateObject());
        foreach (ShipCharacters[] three in Everybody.Chunk(3))
        {
            List<ShipCharacter> row = [.. three.Select((id, place) => Bring(id, room, (RoomOffsets)place, CharacterFacing.Right))];
            int arrived = 0;
            // Each figure goes two offsets further from where it stands, so the three keep their
            // distances.
            row.ForEach(figure => figure.MoveCharacter(0f, room.Transform.Position.Y, figure.CurrentOffset + 2, CharacterFacing.Right, () => arrived++));
            for (int picture = 0; picture < 4; picture++)
            {
                Player.Wait(0.15f);
                Picture($"{three[0]}");
                // The four pictures span 0.6 seconds, and nobody may have arrived by then.
                Assert.All(row, figure => Assert.Equal(ShipCharacter.States.Walking, figure.CurrentState));
            }

            Player.WaitUntil(() => arrived == row.Count);
            // Clears the row, or the next three would stand among these.
            row.ForEach(figure => figure.DeactivateObject());
        }
    }

    [Journey(Once = true)]
    public void ComingsAndGoings()
    {
        Board();
        ShipRoomBase room = Enter("Cockpit");
        ShipCharacter cloak = Bring(ShipCharacters.Mystery, room, RoomOffsets.Right);
        Hub.PlaceCharacter(ShipCharacters.Zimbler, room, RoomOffsets.CentreLeft, CharacterFacing.Right, true, null);
        After(0.45f, "beaming in");
        Player.Wait(1.5f);
        Hub.SetZimblerToOutfit("Deputy", upgrade: false);
        After(0.2f, "changing");
        Hub.MoveCharacter(ShipCharacters.Zimbler, room, RoomOffsets.CentreRight, CharacterFacing.Right, null);
        After(0.55f, "walking");
        Hub.PlayZimblerUpgradeEffect();
        After(0.25f, "upgraded");
        Pilot.SetCharacterIdleState(ShipCharacter.IdleStates.Sad);
        After(1.5f, "in a mood");

        Transform hood = cloak.GetComponentInChildren<CrewFigure>()!.Transform;
        // The camera stands on the negative Z side, so -1 would look straight at it. About -0.8 is
        // mostly towards it, and after the zoom a value near 0 means the hood has turned aside.
        Assert.InRange(hood.Forward.Z, -0.9f, -0.7f);
        cloak.ZoomToCharacter(14f, true, null);
        After(2f, "looked at");
        Assert.InRange(hood.Forward.Z, -0.3f, 0.3f);

        // Waits before the picture, so each effect is caught part of the way through.
        void After(float seconds, string picture)
        {
            Player.Wait(seconds);
            Picture(picture);
        }
    }

    [Journey]
    public void Catchphrases()
    {
        // A half played save is used because the speakers stand in two rooms, the canteen among
        // them.
        Board(Save.HalfPlayed);
        foreach ((string room, ShipCharacters id) in new[] { ("Cockpit", ShipCharacters.Zimbler), ("Cockpit", ShipCharacters.AI), ("Canteen", ShipCharacters.Chef) })
        {
            Enter(room);
            ShipCharacter speaker = Hub.GetCharacter(id)!;
            speaker.ShowNotification();
            Picture("marked");
            // Hidden again before the click, so the mark is not in the picture of the speech.
            speaker.HideNotification();
            Player.Click(speaker);
            NarrativePopup bubble = Player.WaitFor<NarrativePopup>();
            Player.WaitUntil(() => ClipOf(speaker) == "Talking");
            Player.Wait(0.15f);
            Picture($"{id}");
            // The figure stops talking by itself while the bubble stays up, which is why the name
            // can still be read afterwards.
            Player.WaitUntil(() => ClipOf(speaker) == "Idle_Start" && !speaker.IsTalking);
            Assert.Contains(speaker.CharacterName, Player.Texts);
            Player.ClickAt(0.5f, 0.5f);
            // The bubble must be gone and the ship free before the next room is entered.
            Player.WaitUntil(() => !bubble.OnStack && IsFree);
        }
    }
}
