/*
 * Offers a theme's enemy details as records for placeholders to name.
 */
namespace Zimbler.Loading;

/// <summary>A theme's enemies.</summary>
public sealed class EnemiesAsset : Asset, IRecordTable
{
    public EnemyDetails[] m_EnemiesDetails = [];

    public IEnumerable<DetailDescriptorBase> Records => m_EnemiesDetails;
}
