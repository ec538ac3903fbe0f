/*
 * Acts as the resource adapter for one resources folder. Load and LoadAsync look the path up in
 * m_ResourceFileDict, and unknown paths go straight to the project's resources. For known ones
 * FindReady tries the stored copy or the bundle's asset; only if that yields nothing is the file
 * loaded from resources and passed to Complete, which copies templates and runs the combiners.
 * Initialise must come first, then LoadAssetsFromBundle, because the combiners draw on
 * m_LoadedAssets. Both that dictionary and m_TemplateInstances are shared with the loading and
 * unloading routines.
 */
namespace Zimbler.Loading;

/// <summary>
/// Hands out the templates of a resources folder with the meshes and clips put back that were moved into a bundle.
/// This file answers for paths; the other brings the bundle's assets in and lets them go.
/// </summary>
public sealed partial class DatabasePlayerView : Component, IResourceAdapter
{
    /// <summary>
    /// By resource path; a null value means that the load gave no asset.
    /// </summary>
    private readonly Dictionary<string, EngineObject?> m_LoadedAssets = [];
    /// <summary>
    /// One combined copy for each template's resource path, handed to later callers until it is
    /// released.
    /// </summary>
    private readonly Dictionary<string, SceneObject> m_TemplateInstances = [];
    /// <summary>
    /// Stays null until Initialise, which is what HasContextBeenLost tests.
    /// </summary>
    private Dictionary<string, ResourceFile>? m_ResourceFileDict;
    private string m_AssetBundleFullName = "";
    private AssetSeparatorDatabase m_Database = null!;
    private ICombiner[] m_Combiners = [];
    private Transform m_TemplateRoot = null!;
    private ResourceAdapterCustomRoot m_ProjectResourcesAdapter = null!;
    private bool m_DebugLogging;

    public bool HasContextBeenLost => m_ResourceFileDict == null;

    public static DatabasePlayerView? CreateAndInitialise(string databaseName, bool debugLogging)
    {
        // The extension is cut off, so the database name 'props' gives
        // 'props/AssetSeparatorDatabase'.
        string path = $"{databaseName}/{Path.GetFileNameWithoutExtension(AssetSeparatorDatabase.FileName)}";
        if (Resources.Load<AssetSeparatorDatabase>(path) is not { } database)
        {
            Logger.Error($"No database at path: {path}");
            return null;
        }

        DatabasePlayerView view = new SceneObject($"Database: {databaseName}").AddComponent<DatabasePlayerView>();
        view.Initialise(databaseName, database, debugLogging);
        return view;
    }

    public void Initialise(string bundleFullName, AssetSeparatorDatabase database, bool debugLogging)
    {
        (m_AssetBundleFullName, m_Database, m_DebugLogging) = (bundleFullName, database, debugLogging);
        m_ProjectResourcesAdapter = new ResourceAdapterCustomRoot(bundleFullName);
        BundleAssetState = eBundleAssetState.Unloaded;
        m_ResourceFileDict = [];
        foreach (ResourceFile file in database.m_ResourceFiles)
        {
            // The first entry for a path wins; later ones are only logged.
            if (!m_ResourceFileDict.TryAdd(file.m_ResourcePath, file))
            {
                Logger.Error($"Did not expect duplicate files in FileList of AssetSepratorDatabase for bundle:{bundleFullName}");
            }
        }

        m_Combiners = [new MeshCombiner(database.m_MeshDatabase), new AnimCombiner(database.m_AnimDatabase)];
        m_LoadedAssets.Clear();
        m_TemplateInstances.Clear();

        // Below an inactive object the copies stay as asleep as templates are.
        m_TemplateRoot = new SceneObject("Templates").Transform;
        m_TemplateRoot.SceneObject.SetActive(false);
        m_TemplateRoot.SetParent(Transform, keepWorldPose: false);
    }

    public string[] ListAllResourceFiles() => [.. m_Database.m_ResourceFiles.Select(file => file.m_ResourcePath)];

    /// <summary>
    /// The type matters only for a load from resources; what FindReady returns is not checked
    /// against it.
    /// </summary>
    public EngineObject? Load(string resourcePath, Type type) => FindFile(resourcePath) is { } file
        ? FindReady(file) ?? Complete(file, m_ProjectResourcesAdapter.Load(resourcePath, StoredType(file, type)))
        : m_ProjectResourcesAdapter.Load(resourcePath, type);

    public IResourceAdapterRequest LoadAsync(string resourcePath, Type type) => FindFile(resourcePath) is { } file
        ? new DatabasePlayerViewRequest(this, file, type)
        : m_ProjectResourcesAdapter.LoadAsync(resourcePath, type);

    /// <summary>
    /// Each combiner runs even if an earlier one reported an error, and errors are logged, not
    /// thrown, so a partly combined object is still handed out.
    /// </summary>
    public void Combine(string resourcePath, EngineObject loaded)
    {
        foreach (ICombiner combiner in m_Combiners)
        {
            combiner.OnProjectTemplateLoaded(resourcePath, loaded, m_LoadedAssets, out string? error);
            if (!string.IsNullOrEmpty(error))
            {
                Logger.Error(error);
            }
        }
    }

    /// <summary>What needs no load: a copy that was combined before, or an asset from the bundle.</summary>
    internal EngineObject? FindReady(ResourceFile file) => IsTemplate(file)
        ? m_TemplateInstances.GetValueOrDefault(file.m_ResourcePath) is var copy && copy != null ? copy : null
        : Complete(file, m_LoadedAssets.GetValueOrDefault(file.m_ResourcePath));

    internal IResourceAdapterRequest RequestFromResources(ResourceFile file, Type type) =>
        m_ProjectResourcesAdapter.LoadAsync(file.m_ResourcePath, StoredType(file, type));

    /// <summary>Combines what was loaded. A template is shared by all who load it, so a copy takes its place.</summary>
    internal EngineObject? Complete(ResourceFile file, EngineObject? loaded)
    {
        if (IsTemplate(file))
        {
            // Null and any other type both throw here, so only files that are not templates can
            // still be null below.
            SceneObject template = loaded as SceneObject ?? throw new InvalidOperationException(
                $"[AssetSeparator] Expected file at resource path as it was in database. File: {file.m_ResourcePath} Database: {m_AssetBundleFullName}");
            // The copy is made before Combine runs, so the combiners change the copy and leave the
            // shared template as it was.
            loaded = m_TemplateInstances[file.m_ResourcePath] = template.Copy(m_TemplateRoot);
            loaded.Name = template.Name;
        }

        if (loaded != null)
        {
            Combine(file.m_ResourcePath, loaded);
        }

        return loaded;
    }

    private static bool IsTemplate(ResourceFile file) => file.HasFlags(ResourceFile.eFlags.IsSceneObject);

    /// <summary>
    /// Templates are asked for as SceneObject whatever the caller wanted, as Complete throws on
    /// anything else.
    /// </summary>
    private static Type StoredType(ResourceFile file, Type wanted) => IsTemplate(file) ? typeof(SceneObject) : wanted;

    /// <summary>
    /// Null sends the caller directly to the project's resources; the miss is reported only with
    /// debug logging on.
    /// </summary>
    private ResourceFile? FindFile(string resourcePath)
    {
        ResourceFile? file = m_ResourceFileDict?.GetValueOrDefault(resourcePath);
        if (file == null && m_DebugLogging)
        {
            Logger.Warning(
                $"[AssetSeparator] Expected all files loaded to be known by the AssetSeparator database. Database: {m_AssetBundleFullName} File: '{resourcePath}' \n"
                + " Do the asset bundles need rebuilding since adding files? Is the path correct? The database expects all resource paths to be strictly formatted"
                + " so that there is minimal processing at run time. No leading '/' or backslashes, paths are case sensitive and shouldn't include extensions.");
        }

        return file;
    }
}
