namespace Zimbler.Loading;

/// <summary>Named groups of records, for laying out levels. Nothing in the game uses it.</summary>
public sealed class GroupsAsset : Asset
{
    public ObjectGroup[] m_ObjectGroups = [];
}
