namespace Zimbler.Loading;

/// <summary>A build's notes on the other files that it moved. The game does not read them.</summary>
public sealed class MiscFileDatabase
{
    public List<MiscFileEntry> m_Files = [];

    public enum MiscFileType
    {
        Texture,
        AudioClip,
    }

    public sealed class MiscFileEntry
    {
        public string m_Name = "";
        public AssetFile m_OriginalFile = new();
        public string m_ReplacementResourcePath = "";
        public MiscFileType m_FileType;
    }
}
