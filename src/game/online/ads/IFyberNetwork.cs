namespace Zimbler.Online;

/// <summary>An advertising network from which adverts are fetched ahead of being shown.</summary>
public interface IFyberNetwork
{
    event Action<QzAdManager.AdType>? AdAvailable;

    event Action<QzAdManager.AdType>? AdNotAvailable;

    event Action? RequestFailed;

    /// <summary>With the network's word for how it ended.</summary>
    event Action<QzAdManager.AdType, string?>? AdFinished;

    event Action<string>? NativeError;

    /// <summary>Starts the network, with its own notice of a completed advert switched off.</summary>
    void Start(string appId, string securityToken);

    void Request(QzAdManager.AdType type);

    void Show(QzAdManager.AdType type);
}
