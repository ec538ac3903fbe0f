namespace Zimbler.Loading;

/// <summary>Finds an asset in a theme's bundle. Nothing in the game uses it.</summary>
public sealed class ThemeAssetFinder : AssetFinder
{
    public string m_ThemeName = "";
    public string m_AssetName = "";

    public override T? GetAsset<T>()
        where T : class => ThemeManager.Instance.GetAssetFromThemeBundle<T>(m_ThemeName, m_AssetName);
}
