/*
 * Looks up buckets by name in a loaded payload and reports names that occur twice, since Find
 * would only ever reach the first of them.
 */
namespace Zimbler.Economy;

/// <summary>A payload that is a list of buckets.</summary>
public abstract class DropRateBucketCache<TBucket, TRate> : StaticDataCache
    where TBucket : DropRateBucket<TRate>
    where TRate : class
{
    [NotNull(Elements = true), MinSize(1), Validate] private TBucket[]? m_DropRateBucketArray = [];

    public TBucket[] Buckets => m_DropRateBucketArray ?? [];

    public override bool HasContent => Buckets.Length > 0;

    /// <summary>The first bucket of exactly that name, or null.</summary>
    public TBucket? Find(string? name)
    {
        foreach (var bucket in Buckets)
        {
            // Null elements are skipped, because a lookup can meet data that breaks the rules on
            // the array.
            if (bucket != null && bucket.BucketName == name)
            {
                return bucket;
            }
        }
        return null;
    }

    protected override void CheckContent(ValidationResultBuilder result) =>
        result.LogDuplicates(Buckets, bucket => bucket.BucketName, bucket => $"Duplicate Bucket names found: {bucket}");
}
