/*
 * Routes advert requests from the game to one AdHandler, which OnCreate adds as a component to the
 * same scene object. Availability is asked of that handler on each call, and nothing is cached
 * here. ShowRewardedAd logs a begin event for each request and wraps the success callback, so that
 * a completion event follows when the handler reports success.
 */
namespace Zimbler.Online;

/// <summary>The one way to show a rewarded advert.</summary>
public sealed class QzAdManager : SceneSingleton<QzAdManager>
{
    private AdHandler? m_AdHandler;

    public enum AdType
    {
        Interstitial,
        RewardedVideo,
    }

    /// <summary>The game's side of one advertising network.</summary>
    public interface AdHandler
    {
        bool AdsInitialised { get; }

        void Initialize();

        bool AdAvailable(AdType type);

        /// <summary>Exactly one of the callbacks runs, once.</summary>
        void ShowAd(AdType type, Action? success, Action? failure);
    }

    public bool AdsInitialised => Handler.AdsInitialised;

    public bool AdReady => Handler.AdAvailable(AdType.RewardedVideo);

    public bool CanShowAd => AdsInitialised && AdReady;

    private AdHandler Handler => m_AdHandler!;

    /// <summary>Success means watched to the end. The two names only go to analytics.</summary>
    public void ShowRewardedAd(string source, string reward, Action? success, Action? failure)
    {
        double start = Time.PreciseRealSeconds;
        KestraneMetrics.LogEventWithParameters("AdBegun", new() { ["AdSource"] = source });
        // Appended after the caller's callback, which therefore runs first; from here on success
        // is not null, even if the caller passed null. A skipped or failed advert logs no
        // AdComplete. If 5.4 seconds passed since the call, "5" is sent.
        success += () => KestraneMetrics.LogEventWithParameters("AdComplete", new()
        {
            ["AdSource"] = source,
            ["AdReward"] = reward,
            ["AdDuration"] = $"{Math.Round(Time.PreciseRealSeconds - start)}",
        });
        Handler.ShowAd(AdType.RewardedVideo, success, failure);
    }

    public void DebugShowAd(AdType type)
    {
        if (AdsInitialised && Handler.AdAvailable(type))
        {
            Handler.ShowAd(type, () => Logger.Warning($"Debug {type} = success!"), () => Logger.Warning($"Debug {type} = FAIL!"));
        }
        else
        {
            Logger.Warning($"Unable to get ad of type {type}");
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // A component that is not the Instance gets no handler, so Handler is null there.
        if (Instance == this)
        {
            m_AdHandler = SceneObject.AddComponent<QzVideoAds>();
            m_AdHandler.Initialize();
        }
    }
}
