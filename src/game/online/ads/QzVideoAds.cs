/*
 * Passes rewarded requests to an IVideoAdNetwork and turns its AdResult into the success or
 * failure callback. ShowAd answers other types with failure. ShowRewardedAd checks readiness and
 * the success callback before it registers the pair in AdCallbacks, and HandleShowResult settles
 * that pair when the network reports the end.
 */
namespace Zimbler.Online;

/// <summary>The advert handler that the game installs: one placement, for rewarded adverts only.</summary>
public sealed class QzVideoAds : Component, QzAdManager.AdHandler
{
    private const string Placement = "rewardedVideo";

    private readonly AdCallbacks m_Callbacks = new();

    public IVideoAdNetwork Network { get; set; } = new LocalAdNetwork();

    public bool AdsInitialised => Network.IsInitialised;

    /// <summary>The network starts by itself.</summary>
    public void Initialize()
    {
    }

    public bool AdAvailable(QzAdManager.AdType type) => type == QzAdManager.AdType.RewardedVideo && Network.IsReady(Placement);

    public void ShowAd(QzAdManager.AdType type, Action? success, Action? failure)
    {
        if (type == QzAdManager.AdType.RewardedVideo)
        {
            ShowRewardedAd(success, failure);
        }
        else
        {
            failure?.Invoke();
        }
    }

    public void ShowRewardedAd(Action? success, Action? failure)
    {
        if (!Network.IsReady(Placement))
        {
            Logger.Warning("[QzVideoAds] The advert is not ready.");
            failure?.Invoke();
        }
        else if (success == null)
        {
            Logger.Error("[QzVideoAds] A success callback is needed to show a rewarded video.");
            failure?.Invoke();
        }
        else if (m_Callbacks.TryBegin(success, failure))
        {
            // The callbacks are registered before this call because the network may answer inside
            // it, as LocalAdNetwork does when no panel opens. If another advert was pending,
            // TryBegin has already run failure and nothing is shown.
            Network.Show(Placement, HandleShowResult);
        }
    }

    private void HandleShowResult(AdResult result)
    {
        if (!m_Callbacks.Pending)
        {
            Logger.Error("[QzVideoAds] An advert ended that nobody waits for; no reward can be given.");
        }
        else if (result == AdResult.Failed)
        {
            Logger.Warning("The ad failed to be shown.");
        }
        else
        {
            Logger.Info(result == AdResult.Finished ? "The ad was successfully shown." : "The ad was skipped before reaching the end.");
        }

        // Skipped counts as failure, so leaving early earns no reward. With nothing pending both
        // callbacks are null, and this runs neither.
        m_Callbacks.Finish(result == AdResult.Finished);
    }
}
