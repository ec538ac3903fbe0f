/*
 * Puts the resources folder and a custom root before each path, then loads through Content, at
 * once or as a request.
 */
namespace Zimbler.Loading;

/// <summary>Loads from a folder inside the resources folder.</summary>
public sealed class ResourceAdapterCustomRoot : IResourceAdapter
{
    public ResourceAdapterCustomRoot(string root)
    {
        if (root.Contains('\\') || root.StartsWith('/'))
        {
            throw new ArgumentException(
                "CustomRootResourcesAdapter did not expect a path containing backslashes, starting with a forward slash or ending without a forward slash '/' ");
        }

        root = root.Trim();
        // "ui" becomes "ui/" and "ui/" stays as it is, while an empty root stays empty and adds no
        // folder.
        CustomRoot = root.Length == 0 || root.EndsWith('/') ? root : root + '/';
    }

    /// <summary>Empty, or ending in a slash.</summary>
    public string CustomRoot { get; set; }

    /// <summary>
    /// The root is read at each call, so changing it affects later loads only.
    /// </summary>
    public EngineObject? Load(string resourcePath, Type type) => Content.Load(Resources.Folder + CustomRoot + resourcePath, type);

    public IResourceAdapterRequest LoadAsync(string resourcePath, Type type) =>
        new DefaultResourcesRequest(Content.LoadAsync(Resources.Folder + CustomRoot + resourcePath, type));
}
