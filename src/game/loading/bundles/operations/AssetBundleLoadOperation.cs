namespace Zimbler.Loading;

/// <summary>Something that was asked of the <see cref="AssetBundleManager"/>. Its queue updates it while it has the turn.</summary>
public abstract class AssetBundleLoadOperation(string? bundleName, Action<AssetBundleLoadedArgs>? onComplete) : IWaitable, IResourceAsyncOperation
{
    public string? BundleName => bundleName;

    public bool IsDone { get; private set; }

    /// <summary>Why it failed: its bundle's error, or that of a dependency.</summary>
    public string? Error { get; private set; }

    /// <summary>Its queue was cancelled: it will never complete, and whoever needs it has to ask again.</summary>
    public bool WasDropped { get; private set; }

    /// <summary>0 after a failure.</summary>
    public float Progress => Error != null ? 0f : IsDone ? 1f : Request?.Progress ?? 0f;

    public virtual bool AllowSceneActivation { get; set; } = true;

    public virtual int Priority { get; set; }

    /// <summary>The engine's work on the bundle, once that is there.</summary>
    protected Operation? Request { get; set; }

    /// <summary>Answers whether it still waits for its bundle.</summary>
    public virtual bool Update()
    {
        if (IsDone)
        {
            return false;
        }

        if (Request != null)
        {
            if (Request.IsDone)
            {
                OnRequestDone();
            }
        }
        else if (bundleName == null)
        {
            Finish();
        }
        else if (AssetBundleManager.Instance.GetLoadedAssetBundle(bundleName, out string? error) is { } bundle)
        {
            OnBundleLoaded(bundle);
        }
        else if (error != null)
        {
            Finish(error);
        }

        return !IsDone && Request == null;
    }

    /// <summary>Calls back. Whatever the callback throws, the queue goes on.</summary>
    public virtual void OnComplete()
    {
        try
        {
            LoadedAssetBundle? bundle = bundleName == null || Error != null ? null : AssetBundleManager.Instance.GetLoadedAssetBundle(bundleName, out _);
            onComplete?.Invoke(new AssetBundleLoadedArgs(bundle, this, bundleName));
        }
        catch (Exception exception)
        {
            Logger.Error($"An exception was caught when calling _onComplete for bundle: {bundleName} Exception:\n{exception}");
        }
    }

    internal virtual void Drop() => WasDropped = !IsDone;

    /// <summary>Finishes, or sets <see cref="Request"/>.</summary>
    protected abstract void OnBundleLoaded(LoadedAssetBundle bundle);

    protected virtual void OnRequestDone() => Finish();

    protected void Finish(string? error = null)
    {
        (IsDone, Error) = (true, error);
        if (error != null)
        {
            Logger.Error(error);
        }
    }
}
