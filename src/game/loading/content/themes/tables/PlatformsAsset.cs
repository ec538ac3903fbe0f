namespace Zimbler.Loading;

/// <summary>A theme's kinds of platform.</summary>
public sealed class PlatformsAsset : Asset, IRecordTable
{
    public PlatformDetails[] m_PlatformDetails = [];

    public IEnumerable<DetailDescriptorBase> Records => m_PlatformDetails;
}
