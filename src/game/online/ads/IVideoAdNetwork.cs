namespace Zimbler.Online;

/// <summary>A network that shows rewarded adverts by placement.</summary>
public interface IVideoAdNetwork
{
    bool IsInitialised { get; }

    bool IsReady(string placement);

    void Show(string placement, Action<AdResult> done);
}
