namespace Zimbler.Data;

/// <summary>The template of a planet's view on the map, named by its path in a resources folder.</summary>
public sealed class PlanetTemplate : IValidatable
{
    private const string Folder = "Resources/";
    private const int ExtensionLength = 7;

    [NotNull] private string? m_AssetPath;

    public string? AssetPath => m_AssetPath;

    /// <summary>The view's template, loaded at every read; null when there is none.</summary>
    public SceneObject? Planet
    {
        get
        {
            if (ResourcePath is not { } path)
            {
                Logger.Error(InvalidPathMessage);
                return null;
            }
            Logger.Info($"[PlanetTemplate] Loading {path}");
            return Resources.Load<SceneObject>(path);
        }
    }

    /// <summary>For checks: what is wrong is not logged.</summary>
    internal PlanetInstance? Globe => ResourcePath is { } path ? Resources.Load<SceneObject>(path)?.GetComponent<PlanetInstance>() : null;

    private string InvalidPathMessage => $"[PlanetTemplate] The path {m_AssetPath} is not a valid resources location.";

    private string? ResourcePath
    {
        get
        {
            var start = m_AssetPath?.LastIndexOf(Folder, StringComparison.Ordinal) ?? -1;
            var file = start < 0 ? "" : m_AssetPath![(start + Folder.Length)..];
            return file.Length > ExtensionLength ? file[..^ExtensionLength] : null;
        }
    }

    public void Validate(ValidationResultBuilder result)
    {
        if (ResourcePath is not { } path)
        {
            result.LogError(InvalidPathMessage);
        }
        else if (Resources.Load<SceneObject>(path) == null)
        {
            result.LogError($"[PlanetTemplate] The template {path} does not exist in the resources folder.");
        }
        else if (Globe is { } globe)
        {
            globe.Validate(result);
        }
        else
        {
            result.LogError($"[PlanetTemplate] The template {path} is no planet.");
        }
    }
}
