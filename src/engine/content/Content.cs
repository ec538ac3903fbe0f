using System.Text.Json;

namespace Engine;

/// <summary>Templates, assets and texts by path: below the content folder and without the extension.</summary>
public static class Content
{
    public const string SceneExtension = ".scene";
    public const string TemplateExtension = ".object";

    private static readonly string[] s_TextExtensions = [".json", ".txt", ".glsl", ""];
    private static ContentCache? s_Cache;

    static Content() => World.OnReset(() =>
    {
        s_Cache?.DestroyAll();
        s_Cache = null;
    });

    /// <summary>Content is JSON in which comments and trailing commas are welcome.</summary>
    public static JsonDocumentOptions JsonOptions { get; } = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true, MaxDepth = 256 };

    /// <summary>All files, with their extensions.</summary>
    public static IReadOnlyCollection<string> Files => Cache.Files;

    /// <summary>The assets that have been read from files of their own.</summary>
    public static IEnumerable<Asset> LoadedAssets => Cache.Assets;

    /// <summary>How often changed files were looked for: whoever reads texts and keeps them reads again when it has grown.</summary>
    public static int Reloads { get; private set; }

    internal static ContentCache Cache => s_Cache ??= new ContentCache(new BundledContentSource(World.Doors.Content));

    /// <summary>An asset, a template, or a component on a template's root; none when there is no such thing.</summary>
    public static T? Load<T>(string path)
        where T : EngineObject => (T?)Load(path, typeof(T));

    public static EngineObject? Load(string path, Type type)
    {
        if (type == typeof(SceneObject))
        {
            return Cache.Template(path + TemplateExtension);
        }

        if (!type.IsAssignableTo(typeof(Asset)) && Cache.Template(path + TemplateExtension)?.GetComponent(type) is { } component)
        {
            return component;
        }

        foreach ((string extension, Type stored) in ContentTypes.Extensions)
        {
            if (ContentTypes.MayBe(stored, type) && Cache.Asset(path + extension, stored) is { } asset && type.IsInstanceOfType(asset))
            {
                return asset;
            }
        }

        return null;
    }

    public static AssetLoad<T> LoadAsync<T>(string path)
        where T : EngineObject => new(path, () => Load<T>(path));

    public static AssetLoad<EngineObject> LoadAsync(string path, Type type) => new(path, () => Load(path, type));

    /// <summary>Whether the file came with the game, and not out of a loaded bundle.</summary>
    public static bool IsShipped(string file) => Cache.Files.Contains(file) && !Cache.Source.IsBundled(file);

    /// <summary>A ".json", ".txt" or ".glsl" file, or any file if the path has its extension.</summary>
    public static string? LoadText(string path) =>
        s_TextExtensions.Select(extension => path + extension).FirstOrDefault(Cache.Files.Contains) is { } file ? Cache.Source.Read(file) : null;

    /// <summary>Reads a value of a class's own format with the rules of all content. Throws <see cref="ContentException"/>.</summary>
    public static T Read<T>(JsonElement json) => (T)new ValueReader(problem => throw new ContentException(problem)).Read(json, typeof(T), null, "")!;

    /// <summary>For the start of a game in a window: does on other threads what loading would else wait for.</summary>
    public static Task ReadAhead() => Cache.ReadAhead();

    /// <summary>Brings new and changed files in; every scene load begins with this. Assets keep their identity.</summary>
    public static void ReloadChangedFiles()
    {
        Reloads++;
        Cache.Refresh();
    }

    /// <summary>The roots of a scene as its file has them, outside the world: for looking at, as nothing runs on them.</summary>
    public static SceneObject[] BuildScene(string path) => new ObjectBuilder(FindSceneFile(path) ?? path + SceneExtension).BuildScene();

    /// <summary>The path of a scene that is named by its path or by its file name alone.</summary>
    public static string? FindScene(string name) => FindSceneFile(name) is { } file ? WithoutSceneExtension(file) : null;

    /// <summary>The same with its extension. A ".scene" wins over a file of the same name in another <see cref="SceneFormat"/>.</summary>
    public static string? FindSceneFile(string name)
    {
        string[] files = [.. ContentTypes.SceneFormats.Keys.Prepend(SceneExtension).Select(extension => WithoutSceneExtension(name) + extension)];
        return files.FirstOrDefault(Cache.Files.Contains)
            ?? files.SelectMany(file => Cache.Files.Where(other => other.EndsWith('/' + file, StringComparison.Ordinal))).FirstOrDefault();
    }

    /// <summary>Logs what is wrong in a file, once.</summary>
    public static void Report(string file, string problem) => Logger.ErrorOnce($"[Content] {file}: {problem}");

    /// <summary>True once for each path, so that a missing file is one line in the log however many name it.</summary>
    public static bool IsFirstMiss(string path) => Cache.IsFirstMiss(path);

    internal static Exception Missing(string path, string kind) =>
        IsFirstMiss(path) ? new ContentException($"there is no {kind} '{path}'") : new AlreadyToldException();

    internal static bool IsScene(string file) => Path.GetExtension(file) is var extension
        && (extension == SceneExtension || ContentTypes.SceneFormats.ContainsKey(extension));

    internal static string WithoutSceneExtension(string name) => IsScene(name) ? Path.ChangeExtension(name, null) : name;
}
