namespace Zimbler.Loading;

/// <summary>The separated clips, and the players that have lost them.</summary>
public sealed class AnimationDatabase : IAuthoredRecord
{
    public AnimationTemplateEntry[] m_AnimSceneObjectList = [];
    public List<AnimationClipEntry> m_AnimEntries = [];

    /// <summary>By resource path.</summary>
    public Dictionary<string, AnimationTemplateEntry> AnimTemplates { get; private set; } = [];

    public void OnLoaded() => AnimTemplates = m_AnimSceneObjectList.ToDictionary(template => template.m_ResourcePath);

    public sealed class AnimationTemplateEntry
    {
        public string m_ResourcePath = "";
        public AssetFile m_ProjectFile = new();
        public List<AnimationComponentEntry> m_Components = [];
    }

    public sealed class AnimationComponentEntry
    {
        /// <summary>Below the template's root; empty for the root.</summary>
        public string m_ComponentPath = "";

        /// <summary>Of the default clip; -1 for none.</summary>
        public int m_RootAnimClipIndex = -1;
        public List<int> m_AnimClipIndices = [];
    }

    public sealed class AnimationClipEntry
    {
        public string m_ClipName = "";
        public AssetFile m_OriginalAnimFile = new();
        public bool m_IsOriginalFBX;
        public string m_AnimationComponentPath = "";
        public string m_ReplacementClipPath = "";
    }
}
