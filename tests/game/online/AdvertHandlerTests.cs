/*
 * Drives the fetching advert handler against a scripted network and compares one list of calls in
 * order. The handler and the test's callbacks both end up in that list, so it shows how fetches,
 * shows, payments and failures interleave. The test raises the network's finish messages itself.
 */
using AdType = Zimbler.Online.QzAdManager.AdType;

namespace Tests;

public sealed class AdvertHandlerTests : WorldTest
{
    [Fact]
    public void The_fetching_handler_needs_credentials_and_fetches_again_after_each_advert()
    {
        var network = new ScriptedNetwork();
        var handler = Spawn<QzFyberAds>();
        handler.Network = network;
        handler.Initialize();
        // Without an app id and token, Initialize leaves the handler uninitialised, and it can be
        // called again once they are set.
        Assert.False(handler.AdsInitialised);

        BuildTool.BuildInfo.SetValue(GameInfoKeys.ServiceFyberAppId, "app");
        BuildTool.BuildInfo.SetValue(GameInfoKeys.ServiceFyberSecurityToken, "token");
        handler.Initialize();
        void Show(string who) =>
            handler.ShowAd(AdType.RewardedVideo, () => network.Calls.Add(who + " paid"), () => network.Calls.Add(who + " failed"));
        Show("early");
        // "early" was asked for before anything was fetched and fails at once; both kinds are
        // fetched during this run.
        Run(10.5f, 0.1f);
        Show("first");
        Show("second");
        // The two messages together must pay the first caller exactly once.
        network.Finish("STARTED");
        network.Finish("CLOSE_FINISHED");

        Assert.Equal(
            [
                "early failed", "fetch Interstitial", "fetch RewardedVideo",
                "show", "second failed", "fetch RewardedVideo", "first paid", "fetch RewardedVideo",
            ],
            network.Calls);
    }

    private sealed class ScriptedNetwork : IFyberNetwork
    {
        public event Action<AdType>? AdAvailable;

        public event Action<AdType, string?>? AdFinished;

        public event Action<AdType>? AdNotAvailable { add { } remove { } }

        public event Action? RequestFailed { add { } remove { } }

        public event Action<string>? NativeError { add { } remove { } }

        public List<string> Calls { get; } = [];

        public void Start(string appId, string securityToken)
        {
        }

        public void Request(AdType type)
        {
            Calls.Add($"fetch {type}");
            // The answer is raised inside the request itself, so the handler must have subscribed
            // before it fetches.
            AdAvailable!(type);
        }

        public void Show(AdType type) => Calls.Add("show");

        public void Finish(string message) => AdFinished!(AdType.RewardedVideo, message);
    }
}
