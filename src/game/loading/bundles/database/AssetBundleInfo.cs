namespace Zimbler.Loading;

/// <summary>One bundle in the database.</summary>
public sealed class AssetBundleInfo : IAuthoredRecord
{
    public string Name = "";
    public string Variant = "";

    /// <summary>It came with the game, as files of the content or as an archive in the local folder.</summary>
    public bool IsLocal;
    public int AssetVersion;
    public ModuleInfo[] EnabledModuleInfo = [];

    /// <summary>The older way to write <see cref="EnabledModuleInfo"/>.</summary>
    public string[]? EnabledModules;
    public bool consistent;
    public bool addedInEditorWindow;

    /// <summary>The bundle holds the content files that have one of these paths or lie below one.</summary>
    public string[] BundlePaths = [];
    public string[] AssetPaths = [];

    public delegate void AssetBundleEvent(AssetBundleInfo bundle);

    public AssetBundleEvent? PreBuild { get; set; }

    public AssetBundleEvent? PostBuild { get; set; }

    public string FullName => string.IsNullOrEmpty(Variant) ? Name : $"{Name}.{Variant}";

    public ModuleInfo? FindEnabledModuleInfo(string typeName) => Array.Find(EnabledModuleInfo, module => module.EditorTypeName == typeName);

    public ModuleInfo? FindEnabledModuleInfo(Type type) => FindEnabledModuleInfo(type.Name);

    public bool EnablesModule(string typeName) => FindEnabledModuleInfo(typeName) != null;

    public bool EnablesModule(Type type) => EnablesModule(type.Name);

    public void OnLoaded()
    {
        if (EnabledModules is { Length: > 0 })
        {
            EnabledModuleInfo = [.. EnabledModules.Select(name => new ModuleInfo { EditorTypeName = name })];
            EnabledModules = null;
        }
    }
}
