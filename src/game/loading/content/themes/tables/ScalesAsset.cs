namespace Zimbler.Loading;

/// <summary>Named sizes, for laying out levels.</summary>
public sealed class ScalesAsset : Asset
{
    public NamedScale[] m_NamedScales = [];
}
