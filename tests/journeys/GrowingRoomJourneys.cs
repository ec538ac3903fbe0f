/*
 * Pictures the ship's rooms at each of their levels and at the moment they open. EveryLevel sets
 * the level in the room's record and has the room show it, then buys one upgrade through the
 * popups. Finales locks five rooms and opens them one after another.
 */
namespace Tests;

public sealed class GrowingRoomJourneys : ShipTest
{
    [Journey(EnglishOnly = true)]
    [InlineData("Costume", "Dummy")]
    [InlineData("Canteen", "Stove")]
    [InlineData("Engineering", "Valve")]
    [InlineData("AbilityRoom1", "Microscope")]
    [InlineData("AbilityRoom2", "Spill")]
    public void EveryLevel(string id, string toy)
    {
        Board(Save.Finished);
        ShipRoomBase room = Enter(id);
        // The top level is included, so a MaxLevel of 3 gives four pictures, from 0 to 3.
        for (int level = 0; level <= room.MaxLevel; level++)
        {
            RecordOf(id).CurrentLevel = level;
            room.ActivateRoomObjects();
            Player.Wait(1.2f);
            Picture($"level {level}");
            Player.Click($"{id}/{toy}");
            Assert.True(room.Transform.Find($"Body/{toy}/Sound")!.GetComponent<AudioSource>()!.IsPlaying);
        }

        // The loop has left the room at MaxLevel, so the level is put back before an upgrade is
        // built.
        RecordOf(id).CurrentLevel = 2;
        room.ActivateRoomObjects();
        Player.Click($"{id}/Hopper");
        Player.WaitFor<RoomUpgradePopup>();
        Picture("upgrades");
        Player.Click("Build");
        Player.WaitFor<RewardChoicePopup>();
        Player.Wait(0.5f);
        Picture("choice");
    }

    [Journey(Once = true)]
    public void Finales()
    {
        string[] rooms = ["Costume", "Canteen", "Engineering", "AbilityRoom1", "AbilityRoom2"];
        // The rooms are locked again as part of boarding, which leaves BeginOpening something to
        // open.
        Board(Save.Finished, () => Array.ForEach(rooms, id => RecordOf(id).Unlocked = false));
        foreach (string id in rooms)
        {
            BeginOpening(id);
            Player.WaitUntil(() => Room(id).Transform.Find("Body/Finale")!.SceneObject.ActiveInHierarchy);
            Player.Wait(0.6f);
            Picture(id);
        }

        WaitUntilFree();
        Assert.NotNull(Room("Canteen").GetRoomObjectByID("Consumable2"));
    }
}
