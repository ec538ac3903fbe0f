namespace Zimbler.Loading;

/// <summary>The separated meshes, and the renderers that have lost them.</summary>
public sealed class MeshDatabase : IAuthoredRecord
{
    public MeshSceneObject[] m_MeshSceneObjectsList = [];
    public List<MeshEntry> m_MeshEntries = [];

    /// <summary>By resource path.</summary>
    public Dictionary<string, MeshSceneObject> MeshSceneObjects { get; private set; } = [];

    public void OnLoaded() => MeshSceneObjects = m_MeshSceneObjectsList.ToDictionary(template => template.m_ResourcePath);

    public sealed class MeshEntry
    {
        public string m_ReplacementMeshPath = "";
        public string m_OriginalMeshComponentPath = "";
        public AssetFile m_OriginalFbx = new();
        public string m_MeshLayerName = "";
    }

    public sealed class MeshSceneObject
    {
        public string m_ResourcePath = "";
        public AssetFile m_ProjectFile = new();
        public List<MeshComponent> m_MeshFilterComponents = [];

        /// <summary>Unlike the others, these may be missing from the template.</summary>
        public List<MeshComponent> m_SkinnedMeshComponents = [];
    }

    public sealed class MeshComponent
    {
        public int m_MeshEntryIndex;

        /// <summary>Below the template's root; empty for the root.</summary>
        public string m_ComponentPath = "";
    }
}
