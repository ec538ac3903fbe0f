namespace Tests;

public sealed class FurnitureTests : ShipTest
{
    [Fact]
    public void EveryToyCanBeReachedAndIsHeard()
    {
        Board(Save.Finished, () => Hub.Rooms.ToList().ForEach(room => RecordOf(room.ID.ID).CurrentLevel = room.MaxLevel));
        foreach (string room in new[] { "Cockpit", "Replicator", "Shop", "Vault", "LastDoor" })
        {
            List<InteractableShipObject> toys = [];
            Enter(room).GetComponentsInChildren(toys);
            Assert.NotEmpty(toys);
            foreach (InteractableShipObject toy in toys)
            {
                Player.Click(toy);
                Assert.True(toy.GetComponentInChildren<AudioSource>()!.IsPlaying, $"{room}/{toy.Name}");
            }
        }
    }
}
