namespace Zimbler.Loading;

/// <summary>Named sizes, for laying out levels. Nothing in the game uses it.</summary>
public sealed class ScalesAsset : Asset
{
    public NamedScale[] m_NamedScales = [];
}
