namespace Zimbler.Online;

/// <summary>The desktop's advertising network.</summary>
public sealed class LocalAdNetwork : IVideoAdNetwork
{
    public bool IsInitialised => true;

    public bool IsReady(string placement) => false;

    public void Show(string placement, Action<AdResult> done) => done(AdResult.Failed);
}
