/*
 * Resolves recorded component paths and replacement assets for a combiner, which passes Error on
 * when it ends.
 */
namespace Zimbler.Loading;

/// <summary>One combiner's work on one template.</summary>
internal sealed class Combining(string resourcePath, SceneObject root, IReadOnlyDictionary<string, EngineObject?> loadedAssets)
{
    public string? Error { get; set; }

    public Transform? Find(string path) => path.Length == 0 ? root.Transform : root.Transform.Find(path);

    public T? Replacement<T>(string path)
        where T : Asset
    {
        // A missing key, a null value and a wrong type all end in the same error.
        var asset = loadedAssets.GetValueOrDefault(path) as T;
        if (asset == null)
        {
            Error = $"Expected '{path}' to be among the loaded assets for the template '{resourcePath}'.";
        }

        return asset;
    }
}
