/*
 * Holds the name and entries of a bucket and leaves the checks that depend on the kind of entry to
 * CheckRates in the derived class.
 */
namespace Zimbler.Economy;

/// <summary>A named list of things that can be drawn.</summary>
public abstract class DropRateBucket<TRate>(string? name, TRate[] rates) : IValidatable
    where TRate : class
{
    [NotNull, StringMinLength(3)] private string? m_BucketName = name;
    [NotNull(Elements = true), MinSize(1), Validate] private TRate[]? m_DropRates = rates;

    public string? BucketName => m_BucketName;

    /// <summary>
    /// A missing array reads as an empty one, so callers can loop without a null check.
    /// </summary>
    public TRate[] DropRates => m_DropRates ?? [];

    public int DropRateListSize => DropRates.Length;

    public TRate? GetDropRateAtIndex(int index)
    {
        if (index < 0 || index >= DropRateListSize)
        {
            Logger.Error($"[{GetType().Name}] Drop Rates Array is {(m_DropRates == null ? "null" : "empty or index provided is invalid")}");
            return null;
        }
        return DropRates[index];
    }

    public void Validate(ValidationResultBuilder result)
    {
        // The further checks run only while the result is still valid, so CheckRates is not called
        // on data already found faulty.
        if (result.Valid)
        {
            result.CheckName(m_BucketName, "Name of Bucket");
            CheckRates(result);
        }
    }

    public override string ToString() => m_BucketName ?? "(Missing Name)";

    protected abstract void CheckRates(ValidationResultBuilder result);
}
