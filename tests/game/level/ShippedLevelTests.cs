/*
 * Checks the levels in ShippedLevels against the records of their themes. Unresolved loads a
 * level's theme, builds its scene and lists the placeholders for which that theme has no record;
 * Placeholders collects them, following chunk templates as deep as they are nested. The loaded
 * theme is shared state in ThemeManager, so levels are worked through one after the other.
 */
namespace Tests;

/// <summary>What the content check cannot see in one file alone: whether each level fits its theme.</summary>
public sealed class ShippedLevelTests : WorldTest
{
    [Fact]
    public void EveryPlaceholderOfEveryLevelHasItsRecordInTheLevelsTheme()
    {
        // Without this an empty list of levels would pass the next check.
        Assert.NotEmpty(ShippedLevels.Rows);
        Assert.Empty(ShippedLevels.Rows.SelectMany(Unresolved));
    }

    [Fact]
    public void AMissingRecordIsNamedAlsoInsideAChunkThatIsSeldomDrawn()
    {
        LevelMetaTable.Element level = ShippedLevels.Rows.First();
        // Replaces the first level's scene with one whose only content is a night chunk, so the
        // missing record can be found only by following a template that the time of day may leave
        // out.
        AddFile("t/chunk.object", """{ "name": "Chunk", "components": { "DecorationReference": { "m_ReferencedTypeName": "Gazebo" } } }""");
        AddFile(Path.ChangeExtension(level.Path, ".scene"), """{ "objects": [{ "name": "Stretch", "components": { "TemplateReference": { "m_NightOnlyTemplates": ["t/chunk"] } } }] }""");

        Assert.Contains("Gazebo", Assert.Single(Unresolved(level)));
    }

    [Fact]
    public void RecordsHaveFixedIdentifiersAndNamesThatNoOtherRecordOfTheirThemeHas()
    {
        // Uniqueness is asked within one theme; two themes may use the same name or identifier.
        Assert.All(ThemeManager.Instance.m_Themes, path =>
        {
            ThemeAsset theme = Content.Load<ThemeAsset>(path)!;
            Assert.All(theme.Records, record => Assert.True(Guid.TryParse(record.Identifier, out _), $"{record} has no identifier."));
            Assert.Distinct(theme.Records.Select(record => record.Identifier));
            Assert.Distinct(theme.Records.Select(record => record.m_ObjectName));
        });
    }

    private static List<string> Unresolved(LevelMetaTable.Element level)
    {
        // The theme has to be loaded first, because Details is looked up in the current one. The
        // result is a filled list and not a lazy query, so it is complete before the next level
        // loads another theme.
        ThemeManager.Instance.LoadTheme(level.Meta!.ThemeName);
        return
        [
            .. Content.BuildScene(Content.FindScene(level.Path)!).SelectMany(Placeholders).Where(placeholder => placeholder.Details == null)
                .Select(placeholder => $"{level.Path}: {placeholder.SceneObject.Path}: {level.Meta.ThemeName} has no '{placeholder.ReferencedTypeName}'"),
        ];
    }

    private static IEnumerable<ObjectReference> Placeholders(SceneObject? root)
    {
        // Inactive objects are included, as a placeholder that is switched off still needs its
        // record. A null root, such as an unset m_Template, gives an empty result and ends the
        // descent.
        List<ObjectReference> placeholders = [];
        List<TemplateReference> stretches = [];
        if (root != null)
        {
            root.GetComponentsInChildren(placeholders, includeInactive: true);
            root.GetComponentsInChildren(stretches, includeInactive: true);
        }

        // Takes the general, day and night templates and the single one together, without choosing
        // as the game would, and searches each in the same way.
        return placeholders.Concat(stretches
            .SelectMany(stretch => stretch.m_Templates.Concat(stretch.m_DayOnlyTemplates).Concat(stretch.m_NightOnlyTemplates).Append(stretch.m_Template))
            .SelectMany(Placeholders));
    }
}
