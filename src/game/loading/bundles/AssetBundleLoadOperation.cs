namespace Zimbler.Loading;

/// <summary>A request in a queue of the <see cref="AssetBundleManager"/>.</summary>
public abstract class AssetBundleLoadOperation(string? bundleName, Action<AssetBundleLoadedArgs>? onComplete) : Operation
{
    private readonly int m_RequestFrame = Time.Frame;

    public string? BundleName => bundleName;

    /// <summary>One frame of work at the head of the queue; answers whether the request is done.</summary>
    internal bool Advance()
    {
        if (!IsDone && Time.Frame > m_RequestFrame)
        {
            Update();
        }

        return IsDone;
    }

    internal void Complete()
    {
        try
        {
            onComplete?.Invoke(new AssetBundleLoadedArgs(this, bundleName));
        }
        catch (Exception exception)
        {
            Logger.Error($"An exception was caught when calling _onComplete for bundle: {bundleName} Exception:\n{exception}");
        }
    }

    protected abstract void Update();
}
