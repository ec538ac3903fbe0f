namespace Zimbler.Economy;

/// <summary>The picture across the top of a bundle's popup.</summary>
public sealed partial class BundlePopupBannerArt : Component
{
    /// <summary>In the order of <see cref="eArt"/>.</summary>
    [Authored] private SceneObject[] m_Arts = [];

    public void SetArt(eArt art) => m_Arts.ShowOnly((int)art);
}
