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
        Hub.Characters.ToList().ForEach(figure => figure.DeactivateObject());
        List<ShipCharacter> row = [.. Everybody.Skip(first).Take(5).Select((id, place) => Bring(id, room, (RoomOffsets)place, place < 2 ? CharacterFacing.Right : CharacterFacing.Left))];
        Hub.SetCameraPosition(room.Transform.Position + new Vector3(0f, 3.4f, -16f));
        foreach (float seconds in new[] { 1f, 0.8f, 1f, 0.8f, 1.1f, 2.8f })
        {
            Player.Wait(seconds);
            Picture("life");
        }

        foreach (ShipCharacter.States feeling in Enum.GetValues<ShipCharacter.States>().Where(state => state >= ShipCharacter.States.Ok))
        {
            int rested = 0;
            row.ForEach(figure => figure.SetCharacterState(feeling, () => rested++));
            Player.Wait(0.7f);
            Picture($"{feeling}");
            Assert.All(row, figure => Assert.Equal($"{feeling}", ClipOf(figure)));
            Player.WaitUntil(() => rested == row.Count);
            Assert.All(row, figure => Assert.Equal(("Idle_Start", $"{figure.ID}", ShipCharacter.States.Idle), (ClipOf(figure), ClipOf(figure, 1), figure.CurrentState)));
        }
    }

    [Journey]
    public void Catchphrases()
    {
        Board(Save.HalfPlayed);
        foreach ((string room, ShipCharacters id) in new[] { ("Cockpit", ShipCharacters.Zimbler), ("Cockpit", ShipCharacters.AI), ("Canteen", ShipCharacters.Chef) })
        {
            Enter(room);
            ShipCharacter speaker = Hub.GetCharacter(id)!;
            speaker.ShowNotification();
            Picture("marked");
            speaker.HideNotification();
            Player.Click(speaker);
            NarrativePopup bubble = Player.WaitFor<NarrativePopup>();
            Player.WaitUntil(() => ClipOf(speaker) == "Talking");
            Player.Wait(0.3f);
            Picture($"{id}");
            Player.WaitUntil(() => ClipOf(speaker) == "Idle_Start" && !speaker.IsTalking);
            Assert.Contains(speaker.CharacterName, Player.Texts);
            Player.ClickAt(0.5f, 0.5f);
            Player.WaitUntil(() => !bubble.OnStack && IsFree);
        }
    }
}
