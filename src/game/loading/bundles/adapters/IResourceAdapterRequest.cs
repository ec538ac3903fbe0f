namespace Zimbler.Loading;

/// <summary>The load of one asset through an <see cref="IResourceAdapter"/>.</summary>
public interface IResourceAdapterRequest : IResourceAsyncOperation
{
    /// <summary>None until it is done.</summary>
    EngineObject? Asset { get; }
}
