namespace Zimbler.Loading;

/// <summary>A build's notes on the textures that it moved. The game does not read them.</summary>
public sealed class TextureDatabase
{
    public List<TextureEntry> m_Textures = [];

    public sealed class TextureEntry
    {
        public string m_Name = "";
        public bool m_IsInResourcesFolder;
        public AssetFile m_OriginalTexture = new();
        public string m_ReplacementResourcePath = "";
    }
}
