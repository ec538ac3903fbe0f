namespace Zimbler.Loading;

/// <summary>A load that takes frames.</summary>
public interface IResourceAsyncOperation : IWaitable
{
    int Priority { set; }

    /// <summary>From 0 to 1.</summary>
    float Progress { get; }
}
