namespace Zimbler.Data;

/// <summary>Every level's scene path and <see cref="LevelMeta"/> by scene GUID. The backend never refreshes it.</summary>
public sealed class LevelMetaTable : GuidTable<LevelMetaTable, LevelMetaTable.Element>
{
    protected override string Noun => "scene meta";

    protected override string NotFoundMessage => "Could not find level meta table.";

    protected override string NoTableMessage => "'SceneExists' cannot find LevelMetaTable asset.";

    public static bool SceneExists(string? guid) => Exists(guid);

    public static string? ScenePath(string? guid) => Find(guid)?.Path;

    public static LevelMeta? SceneMeta(string? guid) => Find(guid)?.Meta;

    public override GraphSerializer CreateSerializer()
    {
        var serializer = new GraphSerializer();
        serializer.AddConverter(new AssetPathConverter<StandardShaderSettings>());
        serializer.AddConverter(new AssetPathConverter<InLevelCharacter>());
        return serializer;
    }

    public sealed class Element(string? guid, string? path, LevelMeta? meta) : GuidTableElement(guid, path)
    {
        [NotNull] private LevelMeta? m_Meta = meta;

        private Element()
            : this(null, null, null)
        {
        }

        public LevelMeta? Meta => m_Meta;
    }
}
