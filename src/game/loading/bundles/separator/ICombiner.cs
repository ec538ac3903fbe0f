namespace Zimbler.Loading;

/// <summary>Puts one kind of separated asset back into a template.</summary>
public interface ICombiner
{
    /// <param name="loadedAssets">By resource path.</param>
    /// <param name="error">The last thing that went wrong; all else is still put back.</param>
    void OnProjectTemplateLoaded(string resourcePath, EngineObject loaded, IReadOnlyDictionary<string, EngineObject?> loadedAssets, out string? error);
}
