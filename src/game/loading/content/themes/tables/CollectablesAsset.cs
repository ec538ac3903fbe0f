/*
 * Offers a theme's pickup details as the records that placeholders can name.
 */
namespace Zimbler.Loading;

/// <summary>A theme's pickups.</summary>
public sealed class CollectablesAsset : Asset, IRecordTable
{
    public CollectableDetails[] m_CollectableDetails = [];

    public IEnumerable<DetailDescriptorBase> Records => m_CollectableDetails;
}
