/*
 * Holds the weighted outcomes of one named bucket and checks them as a set, so that no resource is
 * left unset and none is listed twice.
 */
namespace Zimbler.Economy;

/// <summary>The odds of each resource in the levels that name this bucket.</summary>
public sealed class ResourceDropRateBucket(string? name, DropRate[] rates) : DropRateBucket<DropRate>(name, rates)
{
    public ResourceDropRateBucket()
        : this(null, [])
    {
    }

    protected override void CheckRates(ValidationResultBuilder result)
    {
        // A null entry does not match here, and several unset entries still give one error.
        if (DropRates.Any(rate => rate?.Resource == Resource.Nan))
        {
            result.LogError("Cannot Upload Bucket with a NaN drop rate");
        }
        result.LogDuplicates(
            DropRates, rate => rate.Resource, rate => $"Found Duplicate resource entry in {this} for resource {rate.Resource}");
    }
}
