namespace Zimbler.Economy;

/// <summary>One slot in the shop's row of featured items.</summary>
public partial class ShopFeaturedItem
{
    /// <summary>What a slot sells, and the midnight (UTC ticks) of the day it was last bought.</summary>
    [Version(0, 0, 1)]
    public sealed class SaveData
    {
        [Saved, Version(0, 0, 1)] public long m_TimeLastPurchasedFeatured;
        [Saved, Version(0, 0, 1)] public string m_CurrentStoreItemGUID = "";
    }
}
