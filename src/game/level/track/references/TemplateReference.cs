namespace Zimbler.Level;

/// <summary>Stands for a stretch of rows: one of its chunks is drawn for each visit to the level.</summary>
public sealed class TemplateReference : BaseRow
{
    /// <summary>Short for a list of one.</summary>
    public SceneObject? m_Template;

    public SceneObject?[] m_Templates = [];
    public SceneObject?[] m_DayOnlyTemplates = [];
    public SceneObject?[] m_NightOnlyTemplates = [];
    public int m_Seed;
    public bool m_Mirror;

    [Authored]
    private SceneObject? m_LoadedTemplate;

    public int Seed => m_Seed;

    public bool Mirror => m_Mirror;

    public bool IsDay => LevelHelpers.IsDay;

    private SceneObject?[] TimeOfDayTemplates => IsDay ? m_DayOnlyTemplates : m_NightOnlyTemplates;

    public void LoadTemplate()
    {
        int index = LevelHelpers.Draw(m_Templates.Length + TimeOfDayTemplates.Length);
        m_LoadedTemplate = LevelHelpers.CopyBelow(FetchTemplate(index), Transform);
        if (m_Mirror)
        {
            FlipTemplate();
        }
    }

    /// <summary>Counts through the shared chunks first, then those of this time of day.</summary>
    public SceneObject? FetchTemplate(int index) => m_Templates.Concat(TimeOfDayTemplates).ElementAtOrDefault(index);

    /// <summary>Swaps left and right.</summary>
    public void FlipTemplate()
    {
        var rows = new List<TemplateRow>();
        GetComponentsInChildren(rows);
        foreach (TemplateRow row in rows)
        {
            row.Mirror = !row.Mirror;
            LevelHelpers.MirrorX(row.Transform);
        }

        Transform? decorations = m_LoadedTemplate == null ? null : m_LoadedTemplate.Transform.Find("Decorations");
        if (decorations != null)
        {
            LevelHelpers.MirrorReferences(decorations);
        }
    }

    protected override void OnCreate()
    {
        if (m_Templates.Length == 0 && m_Template != null)
        {
            m_Templates = [m_Template];
            m_Template = null;
        }

        if (m_LoadedTemplate == null)
        {
            LoadTemplate();
        }
    }

    protected override void RegisterRow()
    {
    }
}
