/*
 * Prepares a world with the real track manager and a small theme, and gives derived tests a
 * compact way to write levels. The constructor writes the theme files, then copies the loading and
 * track parts and loads the theme. After that a test nests Row, Platform, Place and Node, which
 * return JSON text, and hands the rows to OpenLevel. InLevel and ChildrenOf then find the
 * resulting objects by their path below the level's root.
 */
using System.Globalization;

namespace Tests;

/// <summary>The real track manager with a small theme, and short ways to write levels for it.</summary>
public abstract class TrackTest : WorldTest
{
    protected TrackTest()
    {
        // The level table is asked for a level next, so the manager has to be initialised before.
        LevelManager.Instance.InitializeManager();
        Level = LevelManager.Instance.GetLevelByGuid("solarsystem01world1sector0level0")!;
        string theme = Level.Meta!.ThemeName;
        // Templates with nothing but a name, which is enough for tests that ask which template was
        // used.
        foreach (string name in new[] { "disc", "hex", "top", "middle", "base", "tree", "coin", "ghost" })
        {
            AddFile($"t/{name}.object", $$"""{ "name": "{{name}}" }""");
        }

        AddFile("t/flip.object", """
            { "name": "flip", "children": [{ "name": "Pivot" }],
              "components": { "PlatformFlip": { "m_FlipTime": 0.25, "m_SideType": ["None", "Death", "Breakable"] } } }
            """);
        // Stored under the theme name of an existing level, so that this level leads to the small
        // theme. Tests depend on the numbers: Normal has two variants and the only identifier,
        // Column has four pieces of height 2, and Tree has two instances.
        AddFile($"t/{theme}.asset", """
            { "$type": "ThemeAsset",
              "m_Platforms": { "m_PlatformDetails": [
                { "m_ObjectName": "Normal", "m_InternalIdentifier": "id-normal",
                  "m_PlatformTemplateList": [{ "PlatformTemplates": ["t/disc", "t/hex"] }] },
                { "m_ObjectName": "Checkpoint", "m_PlatformProperty": "Checkpoint", "m_PlatformTemplateList": [{ "PlatformTemplates": ["t/disc"] }] },
                { "m_ObjectName": "Flip", "m_PlatformProperty": "Flip", "m_PlatformTemplateList": [{ "PlatformTemplates": ["t/flip"] }] },
                { "m_ObjectName": "Column", "m_Collapser": true, "m_PieceHeight": 2, "m_BaseHeight": 1, "m_PlatformTemplateList": [
                  { "PlatformTemplates": ["t/top"] }, { "PlatformTemplates": ["t/middle"] },
                  { "PlatformTemplates": ["t/middle"] }, { "PlatformTemplates": ["t/base"] }] }] },
              "m_Decorations": { "m_ObjectDetails": [{ "m_ObjectName": "Tree", "m_ObjectTemplate": "t/tree", "m_ObjectCount": 2 }] },
              "m_Collectables": { "m_CollectableDetails": [
                { "m_ObjectName": "Coin", "m_Day": true, "m_ObjectTemplate": "t/coin", "m_CollectedTemplate": "t/ghost" },
                { "m_ObjectName": "CurrencyB_Bean", "m_Persistent": true, "m_Day": true, "m_ObjectTemplate": "t/coin" },
                { "m_ObjectName": "CurrencyC_Route", "m_Persistent": true, "m_BitOffset": 10, "m_Day": true, "m_ObjectTemplate": "t/coin" },
                { "m_ObjectName": "BlueCoin", "m_Persistent": true, "m_Day": true, "m_ObjectTemplate": "t/coin" },
                { "m_ObjectName": "Trophy", "m_Persistent": true, "m_Day": true, "m_ObjectTemplate": "t/coin" }] } }
            """);
        AddFile("Resources/ThemeManager.asset", $$"""{ "$type": "ThemeManager", "m_Themes": ["t/{{theme}}"] }""");
        AddFile("Resources/PerformanceTweaks.asset", """{ "$type": "PerformanceTweaks" }""");
        Content.Load<SceneObject>("scenes/parts/loading")!.Copy();
        AssetBundleManager.Instance.AssetBundleManifestObject = new NimbralManifest();
        Track = Content.Load<GeneratedTrackManager>("scenes/parts/track")!.Copy();
        // Comes last, as the theme's asset and the ThemeManager that lists it must be written by
        // then.
        ThemeManager.Instance.LoadTheme(theme);
    }

    protected GeneratedTrackManager Track { get; }

    /// <summary>A level of the galaxy whose theme is replaced by the small one.</summary>
    protected LevelField Level { get; }

    /// <summary>
    /// The components argument is the inside of the JSON object, so an empty string means none, and
    /// children are finished JSON texts. The invariant culture matters: with a decimal comma, 0.5
    /// would be written as 0,5 and read as two coordinates.
    /// </summary>
    protected static string Node(string name, string components, float x = 0, float y = 0, float z = 0, params string[] children) =>
        string.Create(CultureInfo.InvariantCulture, $$"""
            { "name": "{{name}}", "position": [{{x}}, {{y}}, {{z}}], "components": { {{components}} }, "children": [{{string.Join(',', children)}}] }
            """);

    /// <summary>
    /// There is no z here, because the row supplies it. The default name is why tests find their
    /// objects under "Row 0/Platform".
    /// </summary>
    protected static string Place(string kind, string record, float x = 0, float y = 0, string name = "Platform") =>
        Node(name, $$""" "{{kind}}": { "m_ReferencedTypeName": "{{record}}" } """, x, y);

    protected static string Platform(string record = "Normal", float x = 0, float y = 0) => Place("PlatformReference", record, x, y);

    /// <summary>
    /// The index gives both the name and the place: Row(3) is called "Row 3" and stands at 3 * 18 =
    /// 54.
    /// </summary>
    protected static string Row(int index, params string[] children) =>
        Node($"Row {index}", """ "ManualRow": {} """, z: index * RowData.Depth, children: children);

    protected static string[] Rows(int count) => [.. Enumerable.Range(0, count).Select(index => Row(index, Platform()))];

    /// <summary>
    /// A path that does not exist yields null despite the "!", so a misspelt one fails where the
    /// result is used.
    /// </summary>
    protected static SceneObject InLevel(string path) => SceneObject.Find($"{LevelDataBase.Path}/{path}")!;

    protected static Transform[] ChildrenOf(string path) =>
        [.. Enumerable.Range(0, InLevel(path).Transform.ChildCount).Select(InLevel(path).Transform.GetChild)];

    /// <summary>
    /// Puts the rows under one root with a LevelRoot; its name has to match LevelDataBase.Path, on
    /// which InLevel builds.
    /// </summary>
    protected void WriteLevel(string file, params string[] rows) =>
        AddFile(file, $$"""{ "objects": [{{Node("Level Data", """ "LevelRoot": {} """, children: rows)}}] }""");

    /// <summary>Brings a level in directly, past the track manager's loading.</summary>
    protected void OpenLevel(params string[] rows)
    {
        // The file is the same for every call, so a second level overwrites the first. A test that
        // opens two unloads the scene "level" in between.
        WriteLevel("t/level.scene", rows);
        LoadScene("t/level");
    }
}
