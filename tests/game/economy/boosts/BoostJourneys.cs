/*
 * Walks through what the player sees of the boosts: the activation and ability popups, the
 * buttons, toggles and level icons, buying a missing use, and the sounds of switching. Callbacks
 * write to Answers, which the tests compare with the boost's state. ShowShelf builds the controls
 * from generated content, and Activate takes the purchase path up to the buy popup.
 */
namespace Tests;

public sealed class BoostJourneys : StoreTest
{
    private static BoostManager Manager => BoostManager.Instance;

    private static Shield Shield => Manager.GetBoost<Shield>()!;

    [Journey]
    public void Popups()
    {
        Player.Open<BoostActivationPopup>(popup => popup.InitialSetup(Shield, () => Answers.Add("on"), null));
        Picture("activation");
        Shield.IncreaseBoostQuantity(2);
        Player.Wait(0.4f);
        Player.Click("Activate");
        // The quantity is still 2, as switching on takes no use; BoostTests shows that starting a
        // level does.
        Assert.Equal((true, 2, "on"), (Shield.BoostActive, Shield.BoostQuantity, Answers.Single()));

        foreach (BoostBase boost in Manager.Boosts)
        {
            AbilityPopup popup = Player.Open<AbilityPopup>(popup => popup.InitialSetup(boost));
            Picture(boost.BoostID.ID);
            Player.Click("OK");
            Assert.False(popup.OnStack);
        }
    }

    [Journey(EnglishOnly = true)]
    public void Controls()
    {
        Player.Boot();
        Shield.UnlockBoost();
        Shield.IncreaseBoostQuantity(3);
        Manager.GetBoost<ConstantMagnet>()!.UnlockBoost();
        Manager.GetBoost<ConstantMagnet>()!.IncreaseBoostQuantity(12);
        Manager.ActivateBoost(Manager.GetBoost<SpeedBoost>()!);
        SceneObject shelf = ShowShelf();
        List<BoostButton> buttons = [.. shelf.GetInterfacesInChildren<BoostButton>(false)];
        buttons.ForEach(button => button.SetupButton(() => Answers.Add("used")));

        // CoinMultiplier was never unlocked here, so neither of its controls may react.
        Assert.Equal((false, false), (Player.CanClick("button CoinMultiplier"), Player.CanClick("toggle CoinMultiplier")));
        // SpeedBoost is active with none held, and the amount must stop at 0 and not show -1.
        Assert.Equal("0", Player.Read("toggle SpeedBoost/Amount"));
        Player.Click("toggle Shield");
        // The toggle shows what would be left after the run: 3 held, less the one switched on,
        // reads 2.
        Assert.Equal((true, "2"), (Shield.BoostActive, Player.Read("toggle Shield/Amount")));
        buttons[0].SetupButton(() => Answers.Add("used"));
        Picture("buttons, toggles and icons");
        Assert.Equal(
            ["face_locked", "face_locked", "face_locked", "face_on", "face_locked"],
            shelf.GetInterfacesInChildren<BoostLevelIcon>(false).Select(icon => icon.GetComponentInChildren<CanvasImage>()!.Sprite!.Name));

        Player.Click("button Shield");
        // On an active boost the button switches it off at once. Only the next click, with the
        // boost off, opens the popup.
        Assert.False(Shield.BoostActive);
        Player.Click("button Shield");
        Player.WaitFor<BoostActivationPopup>();
        // All three uses are still there after switching on and off, and the two button clicks
        // together gave a single "used".
        Assert.Equal(("x3", "Switch on", "used"), (Player.Read("Quantity"), Player.Read("Activate"), Answers.Single()));
    }

    /// <summary>
    /// The double-click case repeats the purchase with each click doubled after 0.15, which must
    /// not sell a second use.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData(0.15f)]
    public void WithoutAUseThePopupSellsOneAndThenSwitchesItOn(float? doubleClicks)
    {
        BoostActivationPopup popup = Player.Open<BoostActivationPopup>(
            popup => popup.InitialSetup(Shield, () => Answers.Add("on"), () => Answers.Add("failed")));
        Money = (400, 0);
        Player.DoubleClicksAfter = doubleClicks;
        Assert.Equal("150", Player.Read("Activate"));

        Activate();
        Player.Press(Key.Escape);
        Player.Wait(0.1f);
        // Backing out of the purchase returns to the activation popup, with the boost still off,
        // and calls the failure callback.
        Assert.Equal((true, false), (popup.Focued, Shield.BoostActive));

        Activate();
        Player.Click("OK");
        Player.WaitFor<RewardPopup>();
        Player.Click("OK");
        Player.WaitUntil(() => !popup.OnStack);

        Assert.Equal(["failed", "on"], Answers);
        // One purchase at 150 takes 400 coins down to 250. The bought use is still held, since
        // only switching on has happened.
        Assert.Equal((true, 1, 250), (Shield.BoostActive, Shield.BoostQuantity, Money.Coins));
    }

    [Fact]
    public void SwitchingIsHeardOutsideALevelWithoutClipping()
    {
        Player.Boot();
        Shield.IncreaseBoostQuantity(1);
        foreach ((bool on, string sound) in new[] { (true, "on"), (false, "off") })
        {
            // A new tape for each direction keeps the sound of switching on out of the measurement
            // for switching off.
            var tape = new SoundTape();
            tape.Follow();
            Manager.ToggleBoost(Shield, on);
            Player.Wait(0.15f);
            tape.Follow();

            Assert.Contains(Audio.Voices.ToArray(), voice => voice.Clip.Name == sound && voice.Gain > 0f);
            // The lower bound proves that something was audible, the upper one that the mix stayed
            // within its ceiling.
            Assert.InRange(Hearing.Left(tape.Frames).Peak(), 0.05f, SoundMix.Ceiling);
        }
    }

    /// <summary>A row of each control, for the five boosts that are sold.</summary>
    private SceneObject ShowShelf()
    {
        // The layout argument is pasted in as raw JSON after "template", which is how the
        // level-icon row can bring its own cell and columns along.
        string content = $"{Row("button", """ "ui/row" """)}, {Row("toggle", """ "ui/row" """)}, {Row("level-icon", """ "ui/grid", "cell": [182, 60], "columns": 2 """)}";
        AddFile("shelf.object", $$"""{ "template": "ui/popup", "content": [{{content}}] }""");
        SceneObject shelf = Content.Load<SceneObject>("shelf")!.Copy(UIManager.Instance.TopPanel!.Transform);
        Player.Wait(0.5f);
        return shelf;

        // Each control is named by its kind and boost, as in "toggle Shield", and the tests click
        // and read by these names.
        static string Row(string kind, string layout) => $$"""{ "template": {{layout}}, "gap": 4, "children": [{{string.Join(", ", Manager.Boosts.Take(5).Select(boost =>
            $$"""{ "name": "{{kind}} {{boost.BoostID}}", "template": "ui/boosts/{{kind}}", "boost": "{{boost.BoostID}}" }"""))}}] }""";
    }

    /// <summary>
    /// Works only while no use is held, since otherwise Activate switches the boost on and the buy
    /// popup never comes.
    /// </summary>
    private void Activate()
    {
        Player.Wait(0.5f);
        Player.Click("Activate");
        Player.WaitFor<BuyNowPopup>();
        Player.Wait(0.5f);
    }
}
