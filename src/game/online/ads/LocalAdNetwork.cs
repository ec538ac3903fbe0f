namespace Zimbler.Online;

/// <summary>The desktop's advertising network: its one advert is the <see cref="LocalAdvertPanel"/>.</summary>
public sealed class LocalAdNetwork : IVideoAdNetwork
{
    /// <summary>Off, it has no advert to offer.</summary>
    public bool Ready { get; set; } = true;

    /// <summary>On, every advert fails to show.</summary>
    public bool Failing { get; set; }

    public bool IsInitialised => true;

    public bool IsReady(string placement) => Ready && UIManager.Instance != null;

    public void Show(string placement, Action<AdResult> done)
    {
        LocalAdvertPanel? panel = IsReady(placement) && !Failing ? UIManager.Instance.Push<LocalAdvertPanel>() : null;
        if (panel == null)
        {
            done(AdResult.Failed);
        }
        else
        {
            panel.Play(done);
        }
    }
}
