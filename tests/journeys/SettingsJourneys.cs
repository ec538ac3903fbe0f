/*
 * Exercises the settings popup: copying the player's id, changing the choices, and signing in and
 * out through a social network. Most tests go through OpenSettings or SignIn, which boot to the
 * ship and click their way in. A backend has to be set before that boot, because signing in to it
 * is part of what is tested. Choices reads the live values in one tuple, to be compared before and
 * after a restart.
 */
namespace Tests;

public sealed class SettingsJourneys : GameTest
{
    /// <summary>
    /// The order is effects, music, language, quality, sensibility; the tuple named chosen below
    /// must keep to it.
    /// </summary>
    private static (float, float, string, int, int) Choices => (AudioControllerNew.Instance.VolumeSfx, AudioControllerNew.Instance.VolumeMusic,
        LocalisationManager.Instance.CurrentLanguage, Quality.Level, Settings.Instance.m_CurrentSensibility.Value);

    [Journey]
    public void CopyingTheId()
    {
        Backend.Client = new LocalBackend { Available = true };
        OpenSettings();
        Picture("settings");
        Assert.False(Player.CanClick("Account"));
        Player.Click("User");
        Player.Click("Copy");
        Player.Wait(0.4f);
        Picture("copied");
        Assert.NotEmpty(Application.Clipboard);
        Assert.Equal(Backend.Client.UserId, Application.Clipboard);

        // Escape is pressed more than once in quick succession, so that presses arrive while
        // panels are still closing. The ship's own panel must be left on top.
        for (int i = 0; i < 4; i++)
        {
            Player.Press(Key.Escape);
            Player.Wait(0.05f);
        }

        Player.Wait(1f);
        Assert.IsType<ShipHUD>(UIManager.Instance.TopPanel);
        Assert.Equal(ShipHubController.StatesController.Ship, ShipHubController.Instance.CurrentStatesController);
    }

    [Journey]
    public void WithANetworkToSignInTo()
    {
        Backend.Client = new LocalBackend { Available = true };
        BootToShip();
        // Account can be clicked only with a network to sign in to, so the network is set before
        // the popup opens.
        SocialSignIn.Network = new SocialNetwork();
        Player.Open<SettingsPopup1>();
        Picture("sign in");
        Assert.True(Player.CanClick("Account"));
    }

    [Fact]
    public void AllFiveActAtOnceAndAreSavedWhenThePopupCloses()
    {
        OpenSettings();
        // Quality moves on by one and wraps around: level 2 becomes (2 + 1) % 3 = 0. The other
        // values are what one click on each control should give.
        var chosen = (0f, 0f, "pt_br", (Quality.Level + 1) % 3, 2);
        foreach (string control in (string[])["Effects", "Music", "Language", "Quality", "Quick"])
        {
            Player.Click(control);
        }

        Assert.Equal(chosen, Choices);
        // Superset lets other texts be on screen, but these two must be among them. They show that
        // open panels change language at once.
        Assert.Superset(new HashSet<string> { "Ajustes", "Nível 1" }, Player.Texts.ToHashSet());
        Assert.Contains("Cabine", Sight.Named("Sign/Name").Select(sign => sign.GetComponent<Label>()!.Text));

        Player.Click("Close");
        // Killing the game leaves no orderly exit to save on, so the choices found next were
        // written when the popup closed.
        Player.Kill();
        SettingsPopup1 popup = OpenSettings();
        Assert.Equal(chosen, Choices);
        // Effects and music are at volume 0, so of the toggles only Quick is on.
        Assert.Equal(["Quick"], SwitchedOn(popup));
    }

    [Fact]
    public void TheIdShowsAsSoonAsTheBackendSignsThePlayerIn()
    {
        // The backend can be reached but fails to sign in, until Failing is cleared while the
        // popup is open.
        var backend = new LocalBackend { Available = true, Failing = true };
        Backend.Client = backend;
        OpenSettings();
        ExpectError("Authentication Error: ");
        Assert.Equal("Not signed in", Player.Read("User/ID"));

        backend.Failing = false;
        Player.WaitUntil(() => backend.Authenticated);
        Assert.Equal(backend.UserId, Player.Read("User/ID"));
    }

    [Fact]
    public void ASavedValueOutOfRangeIsShownAsTheNearestAndLeftAlone()
    {
        BootToShip();
        // 10 is written past the popup's own control. The toggle shows it as Quick, and opening
        // the popup must not correct the stored number.
        Settings.Instance.m_CurrentSensibility = 10;
        Assert.Equal(["Effects", "Music", "Quick"], SwitchedOn(Player.Open<SettingsPopup1>()));
        Assert.Equal(10, Settings.Instance.m_CurrentSensibility.Value);
    }

    /// <summary>
    /// Without a token the attempt ends before the backend is asked; a bad one gets as far as the
    /// backend's authentication error.
    /// </summary>
    [Theory]
    [InlineData(null, "No access token available!")]
    [InlineData("bad", "Authentication Error: {")]
    public void AFailedSignInLeavesTheSettingsOpen(string? token, string error)
    {
        SignIn(token);
        Player.WaitFor<SettingsPopup1>();
        ExpectError(error);
        Assert.True(Player.CanClick("Account"));
    }

    [Fact]
    public void ASignInRestartsTheGameAndCanBeUndone()
    {
        SignIn("good");
        // The loading screen coming back is the sign of the restart. Without this wait, the next
        // line could find the ship from before it.
        Player.WaitUntil(() => InitialLoadingScreen.Instance != null);
        RunUntilAboard();
        Player.Click("Settings");
        Player.WaitFor<SettingsPopup1>();
        Assert.Equal("Sign out", Player.Read("Account"));
        Player.Click("Account");
        Assert.Equal((null, "Sign in"), (SocialSignIn.Network.AccessToken, Player.Read("Account")));
    }

    private static IEnumerable<string> SwitchedOn(SettingsPopup1 popup)
    {
        List<Toggle> toggles = [];
        popup.GetComponentsInChildren(toggles);
        return toggles.Where(toggle => toggle.IsOn).Select(toggle => toggle.Name);
    }

    private SettingsPopup1 OpenSettings()
    {
        BootToShip();
        Player.Click("Settings");
        return Player.WaitFor<SettingsPopup1>();
    }

    /// <summary>
    /// The network hands out the given token at log-in, so the token alone decides how the sign-in
    /// ends: null, "bad" and "good" are used here.
    /// </summary>
    private void SignIn(string? token)
    {
        Backend.Client = new LinkingBackend(new LocalBackend { Available = true });
        BootToShip();
        SocialSignIn.Network = new SocialNetwork { TokenAfterLogIn = token };
        Player.Click("Settings");
        Player.Click("Account");
    }
}
