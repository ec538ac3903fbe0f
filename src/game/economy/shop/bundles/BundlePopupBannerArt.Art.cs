namespace Zimbler.Economy;

public partial class BundlePopupBannerArt
{
    /// <summary>The banners a bundle's popup can have.</summary>
    public enum eArt
    {
        Generic,
        EventB01,
        EventX01,
        EventA01,
        EventV01,
        EventC01,
    }
}
