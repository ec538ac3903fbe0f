namespace Zimbler.Economy;

public partial class ShopMain
{
    /// <summary>The pictures a bundle can have in the shop.</summary>
    public enum eBundleDesign
    {
        ZimblerAndSmooshes, Zimbler, ZimblerAndStellar, Stellar, Crowd, Shubby,
        DJEvent, Xmas, MarshalEvent, Valentines, KingWibblesEvent,
    }
}
