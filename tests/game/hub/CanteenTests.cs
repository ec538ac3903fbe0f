/*
 * Plays the canteen as a visitor would: picking a boost at a stand, watching the pilot eat and the
 * chef cook, and ringing the pans. The tests board a saved game, enter the room and then wait for
 * named animation clips, so those names are part of what they rely on.
 */
namespace Tests;

public sealed class CanteenTests : CrewTest
{
    private static BoostBase Magnet => BoostManager.Instance.GetBoost(BoostIDTable.BoostID("Magnet"))!;

    private static ShipConsumableActivator? FirstStand => Room("Canteen").GetComponentInChildren<ShipConsumableActivator>();

    [Journey(EnglishOnly = true)]
    public void AMeal()
    {
        Board(Save.HalfPlayed, () => Magnet.IncreaseBoostQuantity(2));
        ShipRoomBase canteen = Enter("Canteen");
        Magnet.IncreaseBoostQuantity(1);
        // Two were added before boarding and one inside the room, so x3 shows that the label
        // follows later changes.
        Assert.Equal("x3", FirstStand!.GetComponentInChildren<Label>()!.Text);

        Player.Click(FirstStand);
        Player.Click("Activate");
        Player.WaitUntil(() => ClipOf(Pilot) == "Eating");
        Player.Wait(0.3f);
        Picture("eating");
        Player.WaitUntil(() => ClipOf(canteen.Character!) == "Spit");
        Player.Wait(0.9f);
        Picture("spit");
        Player.WaitUntil(() => FirstStand.GetComponent<Animator>()!.GetState().Name == "Consumable_Idle");
        Picture("refilled");
        Assert.True(Magnet.BoostActive);

        // Clicks the stand directly while its boost is active; nothing may start, so the player
        // stays free.
        FirstStand.ShipClick();
        Assert.True(IsFree);
    }

    [Fact]
    public void AWordWithTheChefLeavesNoStandEmpty()
    {
        Board(Save.HalfPlayed, () => Magnet.IncreaseBoostQuantity(2));
        ShipCharacter chef = Enter("Canteen").Character!;
        Player.Click(FirstStand!);
        Player.Click("Activate");
        Player.WaitUntil(() => ClipOf(chef) == "Spit");
        // Breaks into the chef's animation at the moment the refill depends on it. The stand must
        // still get back to idle.
        chef.SetCharacterState(ShipCharacter.States.Greeting, null);
        Player.WaitUntil(() => FirstStand!.GetComponent<Animator>()!.GetState().Name == "Consumable_Idle");
    }

    [Fact]
    public void WithoutBeansThereAreNoStandsAndTheChefStaysHome()
    {
        Board(Save.New, () => RecordOf("Canteen").Unlocked = true);
        Assert.Null(FirstStand);
        Assert.False(Room("Canteen").Character!.ShowInCinemaRoom);
    }

    [Fact]
    public void ThePansClimbAScale()
    {
        Board(Save.HalfPlayed);
        List<ShipObjectMusicalNote> pans = [];
        Enter("Canteen").GetComponentsInChildren(pans);
        pans.ForEach(pan => Player.Click(pan));

        AudioSource[] sounds = [.. pans.Select(pan => pan.GetComponent<AudioSource>()!)];
        Assert.All(sounds, sound => Assert.Equal(1, sound.PlayCount));
        // The expected pitches form a rising five-note scale in the order in which the children
        // are found, so moving a pan in the hierarchy changes the tune.
        Assert.Equal([PitchConverter.C, PitchConverter.D, PitchConverter.E, PitchConverter.G, PitchConverter.A], sounds.Select(sound => sound.Pitch));
    }
}
