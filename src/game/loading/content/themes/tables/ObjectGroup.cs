namespace Zimbler.Loading;

/// <summary>Records that go together, by their identifiers.</summary>
public sealed class ObjectGroup
{
    public string m_Name = "";
    public string m_Identifier = "";
    public string[] m_ReferencedIdentifiers = [];
}
