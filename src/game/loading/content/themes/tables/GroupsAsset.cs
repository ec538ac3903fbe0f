namespace Zimbler.Loading;

/// <summary>Named groups of records, for laying out levels.</summary>
public sealed class GroupsAsset : Asset
{
    public ObjectGroup[] m_ObjectGroups = [];
}
