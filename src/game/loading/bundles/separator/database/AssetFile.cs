namespace Zimbler.Loading;

/// <summary>The file that a record of the separator was made from.</summary>
public sealed class AssetFile
{
    public string m_AssetPath = "";
    public string m_Guid = "";
}
