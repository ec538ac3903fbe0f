namespace Zimbler.Data;

/// <summary>The text is empty or names a bucket of <see cref="ReplicatorItemsManager"/>.</summary>
public sealed class PrizeBucketAttribute : ValidationAttributeIEnumerable
{
    protected override string? CheckOne(object value) =>
        value is "" || ReplicatorItemsManager.Instance.HasBucket((string)value) ? null : $"There is no prize bucket \"{value}\".";
}
