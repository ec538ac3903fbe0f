/*
 * Keeps an advert of each type at hand by asking the network before the game wants one. m_Held has
 * the types that can be shown, m_Requested those asked for and not yet answered, and the network's
 * events update both. Initialize schedules the first Fetch, a refusal or failure schedules another
 * after FetchDelay, and a finished advert fetches at once. ShowAd leaves the caller's callbacks
 * with AdCallbacks, and OnAdFinished settles them.
 */
using AdType = Zimbler.Online.QzAdManager.AdType;

namespace Zimbler.Online;

/// <summary>The handler for a network that fetches ahead. The game does not install it.</summary>
public sealed class QzFyberAds : Component, QzAdManager.AdHandler
{
    private const float FetchDelay = 10f;

    private readonly HashSet<AdType> m_Held = [];
    private readonly HashSet<AdType> m_Requested = [];
    private readonly AdCallbacks m_Callbacks = new();

    /// <summary>Set before <see cref="Initialize"/>.</summary>
    public IFyberNetwork? Network { get; set; }

    public bool AdsInitialised { get; private set; }

    public void Initialize()
    {
        string appId = BuildTool.BuildInfo.GetStringValue(GameInfoKeys.ServiceFyberAppId);
        string token = BuildTool.BuildInfo.GetStringValue(GameInfoKeys.ServiceFyberSecurityToken);
        if (appId.Length == 0 || token.Length == 0 || Network == null)
        {
            Logger.Warning("Unable to start Fyber - no credentials in BuildConfig!");
            return;
        }

        Network.Start(appId, token);
        Network.AdAvailable += OnAdAvailable;
        Network.AdNotAvailable += Drop;
        // The failure names no type, so both are dropped, held ones included; the second Drop
        // finds Fetch already scheduled.
        Network.RequestFailed += () => Array.ForEach(Enum.GetValues<AdType>(), Drop);
        Network.AdFinished += OnAdFinished;
        Network.NativeError += text => Logger.Error("Fyber native error : " + text);
        ScheduleFetch();
        AdsInitialised = true;
    }

    public bool AdAvailable(AdType type)
    {
        bool held = m_Held.Contains(type);
        // A miss may start a fetch but still answers false for this call. While a delayed Fetch is
        // waiting nothing is started, so frequent asking cannot shorten the pause after a failure.
        if (!held && Enum.IsDefined(type) && !IsInvoking(nameof(Fetch)))
        {
            Fetch();
        }

        return held;
    }

    public void ShowAd(AdType type, Action? success, Action? failure)
    {
        if (!m_Callbacks.TryBegin(success, failure))
        {
            return;
        }

        if (AdAvailable(type))
        {
            Network?.Show(type);
        }
        else
        {
            m_Callbacks.Finish(false);
        }
    }

    private void ScheduleFetch()
    {
        if (!IsInvoking(nameof(Fetch)))
        {
            Invoke(nameof(Fetch), FetchDelay);
        }
    }

    [Callable]
    private void Fetch()
    {
        CancelInvoke(nameof(Fetch));
        foreach (AdType type in Enum.GetValues<AdType>())
        {
            // Add returns false for a type already asked for, so repeated calls send no second
            // request while the first is open.
            if (AdsInitialised && !m_Held.Contains(type) && m_Requested.Add(type))
            {
                Network?.Request(type);
            }
        }
    }

    private void OnAdAvailable(AdType type)
    {
        m_Held.Add(type);
        m_Requested.Remove(type);
    }

    private void Drop(AdType type)
    {
        m_Held.Remove(type);
        m_Requested.Remove(type);
        ScheduleFetch();
    }

    private void OnAdFinished(AdType type, string? message)
    {
        // Removed before the callback runs, since that may ask for the next advert and must not
        // find this spent one still held.
        m_Held.Remove(type);
        if (type == AdType.Interstitial || message == "CLOSE_FINISHED")
        {
            m_Callbacks.Finish(true);
        }
        else if (message is "CLOSE_ABORTED" or "ERROR")
        {
            m_Callbacks.Finish(false);
        }

        Fetch();
    }
}
