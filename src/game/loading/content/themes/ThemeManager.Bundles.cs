namespace Zimbler.Loading;

// Themes that come as bundles of their own, and are fetched at start-up.
public sealed partial class ThemeManager
{
    public ThemeBundle[] m_ThemeAssetBundleUris = [];

    private readonly List<ThemeAsset> m_BundledThemes = [];
    private readonly Dictionary<string, AssetBundle> m_ThemeAssetBundles = [];

    /// <summary>Never fails: a bundle that does not deliver its theme is passed over.</summary>
    public IEnumerator<Wait> LoadAssetBundles()
    {
        m_BundledThemes.Clear();
        UnloadAssetBundles();
        foreach (ThemeBundle entry in m_ThemeAssetBundleUris)
        {
            var request = BundleRequest.Download(entry.Uri, $"{entry.m_Version}");
            yield return request;
            AssetBundle? bundle = request.Open();
            if (bundle?.Load<ThemeAsset>(entry.m_ThemeAssetName) is { } theme && m_ThemeAssetBundles.TryAdd(theme.Name, bundle))
            {
                m_BundledThemes.Add(theme);
            }
            else
            {
                bundle?.Unload();
            }
        }
    }

    /// <summary>The themes that were taken from the bundles stay.</summary>
    public void UnloadAssetBundles()
    {
        foreach (AssetBundle bundle in m_ThemeAssetBundles.Values)
        {
            bundle.Unload();
        }

        m_ThemeAssetBundles.Clear();
    }

    public T? GetAssetFromThemeBundle<T>(string themeName, string assetName)
        where T : EngineObject => m_ThemeAssetBundles.GetValueOrDefault(themeName)?.Load<T>(assetName);

    /// <summary>Where a theme's bundle lies, what the theme is called in it, and its version in the cache.</summary>
    public sealed class ThemeBundle
    {
        public string m_AssetPath = "";
        public string m_ThemeAssetName = "";
        public uint m_Version;

        public string Uri => $"{BuildTool.BuildInfo.GetStringValue(GameInfoKeys.ServerThemeBundleUrl).TrimEnd('/')}/Kestrane/1/Android/{m_AssetPath}";
    }
}
