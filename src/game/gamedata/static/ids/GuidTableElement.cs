namespace Zimbler.Data;

/// <summary>One row of a <see cref="GuidTable{TTable,TElement}"/>.</summary>
public abstract class GuidTableElement(string? guid, string? path)
{
    [NotNull, StringMinLength(1)] private string? m_Guid = guid;
    private string? m_Path = path;

    public string? Guid => m_Guid;

    public string Path => m_Path ?? "";
}
