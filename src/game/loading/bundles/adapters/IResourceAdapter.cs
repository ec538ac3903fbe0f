namespace Zimbler.Loading;

/// <summary>Any place that assets are loaded from by path.</summary>
public interface IResourceAdapter
{
    EngineObject? Load(string resourcePath, Type type);

    /// <summary>None if the place cannot take requests yet.</summary>
    IResourceAdapterRequest? LoadAsync(string resourcePath, Type type);
}
