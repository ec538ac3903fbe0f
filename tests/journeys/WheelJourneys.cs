using static Zimbler.Hub.ReplicatorRoom;

namespace Tests;

public sealed class WheelJourneys : WheelTest
{
    [Journey]
    public void ASpin()
    {
        OpenWheel("Coins300");
        Picture("arriving");
        Player.Wait(2.9f);
        Picture("beckoning");
        Player.Click("Spin");
        Player.Wait(0.7f);
        Picture("thrusters");
        Player.Wait(2.8f);
        Picture("hoping");
        Player.Wait(1.75f);
        Picture("stopped");
        Player.WaitFor<RewardPopup>();
        Picture("prize");
        Player.Click("OK");
        Player.WaitUntil(() => Sight.Named("flying-reward").Count == 8);
        Player.Wait(0.3f);
        Picture("in flight");
        AssertBackAboard();
    }

    [Journey]
    public void EveryColour()
    {
        OpenWheel(null, colour: eReplicatorColour.Gold);
        foreach (string colour in new[] { "gold", "prism", "guest", "another guest" })
        {
            Picture(colour);
            Player.Click("Left");
            Player.Wait(1f);
        }

        Player.Click("Left");
        Player.Click("Inside");
        Player.WaitFor<ReplicatorRewardsPopup>();
        Picture("inside trial");
        Player.Click("Previous");
        Player.Wait(0.6f);
        Picture("inside guest");
    }

    [Journey]
    public void AnOutfitAndAnotherSpin()
    {
        WinOutfit();
        Player.Wait(1.5f);
        Picture("new outfit");
        Player.Click("Spin Again");
        LeaveAdvertAfter(5f);
        Player.WaitFor<ReplicatorPopup>();
        Picture("free spin");
        UIManager.Instance.Pop();

        CharacterManager.CharacterData diver = Outfit("LanternDiver");
        diver.UnlockOutfit();
        diver.RewardDuplicateOutfit();
        Player.Open<RewardPopup>(popup => popup.InitialSetup(Item("LanternDiver"), null));
        Player.Wait(2f);
        Picture("duplicate as a reward");
        Player.Click("OK");

        diver.RewardDuplicateOutfit();
        Player.Open<CostumeRewardPopup>(popup => popup.Initialise(diver, isFTUX: false, null, saveOnDismiss: true));
        Player.Wait(2f);
        Picture("duplicate fills the bar");
    }
}
