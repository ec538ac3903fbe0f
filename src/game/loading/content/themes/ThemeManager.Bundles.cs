namespace Zimbler.Loading;

// Themes that come as bundles of their own, and are fetched at start-up. A bundle is a folder of the content.
public sealed partial class ThemeManager
{
    public ThemeBundle[] m_ThemeAssetBundleUris = [];

    private readonly List<ThemeAsset> m_BundledThemes = [];
    private readonly Dictionary<string, ThemeBundle> m_ThemeAssetBundles = [];

    /// <summary>Never fails: a bundle that does not deliver its theme is passed over.</summary>
    public IEnumerator<Wait> LoadAssetBundles()
    {
        m_BundledThemes.Clear();
        m_ThemeAssetBundles.Clear();
        foreach (ThemeBundle bundle in m_ThemeAssetBundleUris)
        {
            yield return Wait.NextFrame;
            ThemeAsset? theme = bundle.Load<ThemeAsset>(bundle.m_ThemeAssetName);
            if (theme != null)
            {
                m_BundledThemes.Add(theme);
                m_ThemeAssetBundles[theme.Name] = bundle;
            }
        }
    }

    /// <summary>Forgets the bundles; the themes that were taken from them stay.</summary>
    public void UnloadAssetBundles() => m_ThemeAssetBundles.Clear();

    public T? GetAssetFromThemeBundle<T>(string themeName, string assetName)
        where T : EngineObject => m_ThemeAssetBundles.GetValueOrDefault(themeName)?.Load<T>(assetName);

    /// <summary>Where a theme's bundle lies and what the theme is called in it.</summary>
    public sealed class ThemeBundle
    {
        public string m_AssetPath = "";
        public string m_ThemeAssetName = "";
        public uint m_Version;

        internal T? Load<T>(string assetName)
            where T : EngineObject => Content.Load<T>($"{m_AssetPath}/{assetName}");
    }
}
