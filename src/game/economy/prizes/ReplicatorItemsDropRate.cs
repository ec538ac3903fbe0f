/*
 * Ties a store item to its weight in a draw and to the category that a bucket's caps count,
 * passing null on when the ID is missing.
 */
namespace Zimbler.Economy;

/// <summary>One prize of a bucket.</summary>
public sealed class ReplicatorItemsDropRate
{
    [NotNull, Validate] private StoreItemIDField? m_StoreItemID;
    /// <summary>
    /// Zero is allowed, a negative weight is not.
    /// </summary>
    [GteFloat(0)] private float m_Weight;
    private eItemTypes m_ItemType;

    public string? Guid => m_StoreItemID?.Guid;

    public StoreItemID? StoreItemID => m_StoreItemID?.StoreItemID;

    public StoreItem? StoreItem => m_StoreItemID?.StoreItem;

    public float Weight => m_Weight;

    public eItemTypes ItemType => m_ItemType;

    public override string ToString() => m_StoreItemID == null ? "Missing ID" : $"{StoreItemID} Weight: {m_Weight}";
}
