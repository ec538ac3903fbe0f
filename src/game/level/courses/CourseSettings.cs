namespace Zimbler.Level;

/// <summary>What must be known before a course is read. The level table says it, and a course that is not in there says it itself.</summary>
internal sealed class CourseSettings
{
    private string? m_Theme;

    /// <summary>The course's row of the level table, if it has one.</summary>
    public LevelMeta? Listed { get; init; }

    public string Theme => Listed?.ThemeName ?? m_Theme ?? ListedLevels.First().Meta!.ThemeName;

    public float? Speed { get; private set; }

    public bool Night { get; private set; }

    public StandardShaderSettings? Lighting { get; private set; }

    public int Seed { get; private set; }

    /// <summary>The rows of the level table, without those that were added to play a course that has none.</summary>
    private static IEnumerable<LevelMetaTable.Element> ListedLevels =>
        LevelMetaTable.MetaTableAsset!.Elements.Values.Where(level => level.Guid != level.Path);

    public static CourseSettings For(string file) => new() { Listed = ListedLevels.FirstOrDefault(level => level.Path == file)?.Meta };

    public static bool IsSetting(Token token) => token.Name is "theme" or "speed" or "night" or "light" or "seed";

    public void Take(Token token)
    {
        ContentException.Unless(Listed == null || token.Name == "seed", "the level table says this for a level on the map");
        switch (token.Name, token.Arguments)
        {
            case ("theme", [var name]):
                m_Theme = ThemeManager.Instance.HasTheme($"Theme_{name}") ? $"Theme_{name}" : throw new ContentException("there is no such theme");
                break;
            case ("speed", [var speed]):
                Speed = Token.ToNumber(speed);
                break;
            case ("night", []):
                Night = true;
                break;
            case ("light", [var path]):
                Lighting = Content.Load<StandardShaderSettings>(path) ?? throw new ContentException("there is no such lighting");
                break;
            case ("seed", [var seed]):
                Seed = (int)Token.ToNumber(seed);
                break;
            default:
                throw new ContentException(token.Name == "night" ? "it takes no value" : "it takes one value, after a colon");
        }
    }
}
