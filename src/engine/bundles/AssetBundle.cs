namespace Engine;

/// <summary>
/// A named set of content files that is loaded. Its assets go by their path or by their file name without the extension,
/// and nothing is found here that is not its own.
/// </summary>
public sealed class AssetBundle
{
    private IReadOnlyList<string> m_ShippedPaths = [];
    private Dictionary<string, string>? m_Archive;

    internal AssetBundle(IReadOnlyList<string> shippedPaths) => m_ShippedPaths = shippedPaths;

    internal AssetBundle(Dictionary<string, string> archive) => Content.Cache.Mount(m_Archive = archive);

    /// <summary>With their extensions; none after the unload.</summary>
    public IEnumerable<string> Files => m_Archive?.Keys ?? ShippedFilesAt(m_ShippedPaths);

    /// <summary>The shipped files that have one of these paths, whatever their extension, or lie below one.</summary>
    public static IEnumerable<string> ShippedFilesAt(IEnumerable<string> paths) => paths.SelectMany(path =>
        Content.Cache.Files.GetViewBetween(path + '.', path + '0')
            .Where(file => Content.IsShipped(file) && (file.StartsWith(path + '/', StringComparison.Ordinal) || PathOf(file) == path)));

    public T? Load<T>(string name)
        where T : EngineObject => (T?)Load(name, typeof(T));

    public EngineObject? Load(string name, Type type) => Named(name).Select(file => LoadFile(file, type)).FirstOrDefault(asset => asset != null);

    public AssetLoad<EngineObject> LoadAsync(string name, Type type) => new(name, () => Load(name, type));

    public EngineObject[] LoadAll(Type type) => [.. Files.ToList().Select(file => LoadFile(file, type)).OfType<EngineObject>()];

    /// <summary>The path to give to <see cref="Scenes.Load"/>, if the bundle has that scene.</summary>
    public string? FindScene(string name) =>
        Named(Content.WithoutSceneExtension(name)).Select(PathOf).FirstOrDefault(path => Content.FindScene(path) == path);

    /// <summary>Its files stop being content. What was made from them lives on.</summary>
    public void Unload()
    {
        if (m_Archive != null)
        {
            Content.Cache.Unmount(m_Archive);
        }

        (m_Archive, m_ShippedPaths) = (null, []);
    }

    private static string PathOf(string file) => Path.ChangeExtension(file, null);

    private static EngineObject? LoadFile(string file, Type type)
    {
        string extension = Path.GetExtension(file);
        EngineObject? loaded = null;
        if (extension == Content.TemplateExtension)
        {
            SceneObject? template = type.IsAssignableTo(typeof(Asset)) || type == typeof(TextAsset) ? null : Content.Cache.Template(file);
            loaded = type.IsInstanceOfType(template) ? template : template?.GetComponent(type);
        }
        else if (ContentTypes.Extensions.TryGetValue(extension, out Type? stored))
        {
            loaded = ContentTypes.MayBe(stored, type) ? Content.Cache.Asset(file, stored) : null;
        }
        else if (type.IsAssignableFrom(typeof(TextAsset)) && Content.LoadText(file) is { } text)
        {
            loaded = new TextAsset(text) { Name = Path.GetFileNameWithoutExtension(file) };
        }

        return type.IsInstanceOfType(loaded) ? loaded : null;
    }

    private List<string> Named(string name) =>
        [.. Files.Where(file => file == name || PathOf(file) == name || Path.GetFileNameWithoutExtension(file) == name)];
}
