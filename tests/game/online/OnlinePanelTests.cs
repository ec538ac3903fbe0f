/*
 * Opens popups and adverts over the real interface scene, clicks their buttons by screen position,
 * and checks which callbacks ran, which events were logged and what is left on the panel stack.
 * The constructor starts the services and then loads the scene, and both are needed before a panel
 * is pushed. Callbacks write into m_Calls, so the order of its entries is part of what is tested.
 */
namespace Tests;

public sealed class OnlinePanelTests : OnlineTest
{
    private readonly List<string> m_Calls = [];

    public OnlinePanelTests()
    {
        StartServices();
        LoadScene("Game_UI");
    }

    private static LocalAdNetwork Adverts => (LocalAdNetwork)QzAdManager.Instance.GetComponent<QzVideoAds>()!.Network;

    [Fact]
    public void Trying_again_waits_for_a_network_and_calls_back_with_the_popup_gone()
    {
        // The callback notes the stack size at the moment it runs, so "0" below proves that the
        // popup was gone before the call.
        UIManager.Instance.Push<ConnectionPopup>()!.InitialSetup("Hm", () => m_Calls.Add($"{UIManager.Instance.StackSize}"), null);
        Assert.False(UIManager.Instance.TopPanel!.Transform.FindInChildren("Close")!.SceneObject.ActiveSelf);

        Machine.Reachability = Reachability.None;
        Click("Try Again");
        Assert.Empty(m_Calls);
        Machine.Reachability = Reachability.Carrier;
        Click("Try Again");
        Assert.Equal(["0"], m_Calls);
    }

    [Theory]
    [InlineData("Yes", "True", "https://store.example.org/details?id=org.example.zimbler&hl=pt_BR")]
    [InlineData("Close", "False", null)]
    public void The_rating_popup_leaves_before_the_next_panel_comes(string button, string rated, string? link)
    {
        // The callback pushes another panel; if the rating popup left only afterwards, it could
        // take that panel off or remain beneath it.
        UIManager.Instance.Push<RateMePopup>()!.InitialSetup(() => UIManager.Instance.Push<ConnectionPopup>());
        Click(button);

        Assert.IsType<ConnectionPopup>(UIManager.Instance.TopPanel);
        Assert.Equal(1, UIManager.Instance.StackSize);
        // Null stands for no opened link, and more than one link would throw here.
        Assert.Equal(link, Machine.OpenedLinks.SingleOrDefault());
        Assert.Single(Events, $"RateMePopupShown [Rated, {rated}]");
    }

    [Fact]
    public void An_advert_watched_to_its_end_rewards_its_own_caller_even_in_a_paused_game()
    {
        // With the time scale at zero the advert has to count unscaled time, or it would never
        // end.
        Time.Scale = 0f;
        ShowAdvert("first");
        ShowAdvert("second");
        // Click lets another half second pass, so the button is pressed after about 5.9 seconds,
        // and the event gives the duration as 6.
        Run(5.4f, 0.1f);
        Click("Collect");

        // The second request fails while the first advert runs and must not replace the first
        // caller's callbacks.
        Assert.Equal(["second failed", "first rewarded"], m_Calls);
        Assert.Equal("AdComplete [AdSource, Cinema][AdReward, first][AdDuration, 6]", Events.Last());
        Assert.Equal(0, UIManager.Instance.StackSize);
    }

    [Theory]
    [InlineData("skipped")]
    [InlineData("cleared away")]
    [InlineData("not ready")]
    [InlineData("failing")]
    public void Any_other_advert_fails_once_and_the_next_can_be_shown(string fate)
    {
        (Adverts.Ready, Adverts.Failing) = (fate != "not ready", fate == "failing");
        Assert.Equal(Adverts.Ready, QzAdManager.Instance.AdReady);
        ShowAdvert("it");
        if (fate == "skipped")
        {
            Click("Skip");
        }
        else if (fate == "cleared away")
        {
            UIManager.Instance.ClearStack();
        }

        // Longer than a whole advert, so a late reward or a second failure would turn up in
        // m_Calls.
        Run(6f, 0.1f);
        // The beginning is logged even for an advert that was not ready, and no completion follows
        // a failed one.
        Assert.Equal("AdBegun [AdSource, Cinema]", Events.Last());
        (Adverts.Ready, Adverts.Failing) = (true, false);
        ShowAdvert("next");

        Assert.Equal(["it failed"], m_Calls);
        Assert.IsType<LocalAdvertPanel>(UIManager.Instance.TopPanel);
    }

    [Fact]
    public void An_advert_of_a_kind_that_does_not_exist_fails()
    {
        QzAdManager.Instance.GetComponent<QzVideoAds>()!.ShowAd(QzAdManager.AdType.Interstitial, null, () => m_Calls.Add("failed"));
        // The failure must come within the call itself, as no step is run in between.
        Assert.Single(m_Calls);
    }

    private void ShowAdvert(string reward) =>
        QzAdManager.Instance.ShowRewardedAd("Cinema", reward, () => m_Calls.Add(reward + " rewarded"), () => m_Calls.Add(reward + " failed"));

    private void Click(string button)
    {
        Run(0.5f);
        // The position is taken once, before the press, so press and release hit the same pixel
        // even if the panel changes in between.
        Vector2 pixel = Canvas.PixelsOf(UIManager.Instance.TopPanel!.Transform.FindInChildren(button)!).Centre;
        InputFeed.PointerDown(0, pixel);
        // Press and release fall into separate frames.
        Step();
        InputFeed.PointerUp(0, pixel);
        Step();
    }
}
