namespace Zimbler.Level;

/// <summary>Finds levels by the names of their courses, for developers. A course need not be on any map.</summary>
public static class CourseLevels
{
    /// <summary>The courses among these content files.</summary>
    public static IEnumerable<string> NamesIn(IEnumerable<string> files) => files
        .Where(file => file == FileOf(Path.GetFileNameWithoutExtension(file)))
        .Select(file => Path.GetFileNameWithoutExtension(file))
        .Order(StringComparer.Ordinal);

    /// <summary>None, with an error, when neither a map nor a file has it.</summary>
    public static LevelField? Find(string name)
    {
        string file = FileOf(name);
        LevelField[] levels = [.. LevelManager.Instance.Levels, .. LevelManager.Instance.SpecialSystems.SelectMany(system => system.Levels)];
        if (Array.Find(levels, level => level.Path == file) is { } listed)
        {
            return listed;
        }

        if (!Scenes.Exists(file))
        {
            Logger.ErrorOnce($"[CourseLevels] There is no level '{name}'.");
            return null;
        }

        return OffTheMap(CourseReader.Read(file), levels);
    }

    private static string FileOf(string name) => CourseFormat.Folder + name + CourseFormat.Extension;

    /// <summary>It borrows planet, light and speed from the first level of its theme. No sector lists it, so nothing of it is saved.</summary>
    private static LevelField OffTheMap(Course course, LevelField[] levels)
    {
        CourseSettings settings = course.Settings;
        LevelField host = Array.Find(levels, level => level.Meta!.ThemeName == settings.Theme) ?? levels[0];
        LevelMeta like = host.Meta!;
        int Count(string prefix) => course.Things.Count(thing => thing.Record?.m_ObjectName.StartsWith(prefix, StringComparison.Ordinal) == true);

        LevelMetaTable.MetaTableAsset![course.File] = new LevelMetaTable.Element(course.File, course.File, settings.Listed ?? new LevelMeta
        {
            Name = course.Name,
            AssetBundleName = course.Name,
            LocalisedName_ = like.LocalisedName_,
            LevelType = course.Kind ?? LevelType.General,
            ThemeName = settings.Theme,
            MinVelocity = settings.Speed ?? like.MinVelocity,
            MaxVelocity = like.MaxVelocity,
            IsNightLevel = settings.Night,
            LightingDay = settings.Lighting ?? like.LightingDay,
            LightingNight = settings.Lighting ?? like.LightingNight,
            ResourceDropRateBucket = like.ResourceDropRateBucket,
            ZimbleBeanInLevel = Count("CurrencyB"),
            SecretRoutesInLevel = Count("CurrencyC"),
        });

        // Another visit finds what the last has left behind, as in any level.
        LevelField level = GeneratedTrackManager.Instance.CurrentLevelField is { } last && last.Guid == course.File ? last : new LevelField(course.File);
        level.SetParent(host.Sector);
        return level;
    }
}
