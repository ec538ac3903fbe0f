namespace Zimbler.Data;

/// <summary>A reference to a store item.</summary>
[JsonVersion("StoreItemIDField.v1")]
public sealed class StoreItemIDField(string? guid) : GuidField(guid)
{
    public StoreItemIDField()
        : this(null)
    {
    }

    public StoreItemID? StoreItemID => StoreItemIDTable.StoreItemID(Guid);

    /// <summary>The store's item of this ID; null when the field is empty or the store has none.</summary>
    public StoreItem? StoreItem => IsSet ? StoreDataManager.Instance.GetStoreItem(StoreItemID) : null;

    protected override bool Exists => StoreItemIDTable.Exists(Guid);

    protected override string TableName => "Store Item ID table";
}
