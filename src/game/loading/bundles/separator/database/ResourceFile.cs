namespace Zimbler.Loading;

/// <summary>A file that a <see cref="DatabasePlayerView"/> knows.</summary>
public sealed class ResourceFile
{
    /// <summary>Compared exactly: no extension, no leading slash.</summary>
    public string m_ResourcePath = "";
    public eFlags m_Flags;

    [Flags]
    public enum eFlags
    {
        IsSceneObject = 1,
        SeparatorExcluded = 2,
    }

    /// <summary>Whether it has any of them.</summary>
    public bool HasFlags(eFlags flags) => (m_Flags & flags) != 0;

    public void SetFlags(eFlags flags) => m_Flags |= flags;

    public void ClearFlags(eFlags flags) => m_Flags &= ~flags;
}
