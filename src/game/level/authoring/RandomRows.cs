namespace Zimbler.Level;

/// <summary>A group of rows whose platforms follow from a seed. It is no row of the track itself.</summary>
public sealed class RandomRows : BaseRow
{
    /// <summary>For a whole row; when they are spent, each further platform gets one.</summary>
    private const int Tries = 10;

    public int m_Seed;
    public int m_RowCount = 3;
    public int m_RowWidth = 20;
    public int m_PlatformCount = 3;
    public float m_Spacing = 1;
    public PlatformOverride[] m_PlatformOverides = [];
    public Curve m_HeightCurve = new();
    public float m_MaxRandomHeight;

    public int Seed => m_Seed;

    public int RowCount => m_RowCount;

    public int RowWidth => m_RowWidth;

    public int PlatformCount => m_PlatformCount;

    public float Spacing => m_Spacing;

    public PlatformOverride[] PlatformOverides => m_PlatformOverides;

    /// <summary>The name of a kind, drawn by weight; the same for the same seed and index.</summary>
    public static string? RandomWeighted(PlatformOverride[] kinds, int seed, int index)
    {
        int total = kinds.Sum(kind => kind.m_Weight);
        int left = Math.Min(QzRandom.RandomRange(index, total, seed, 0, total + 1), total);
        return Array.Find(kinds, kind => kind.m_Weight > 0 && (left -= kind.m_Weight) <= 0)?.m_Name;
    }

    /// <summary>The platforms of one row. One for which no room is found is left out.</summary>
    public static RowCalculation[] WarmRow(int row, float left, float right, float distance, int platformCount, float spacing, PlatformOverride[]? kinds, int seed)
    {
        if (kinds is not [_, ..])
        {
            Logger.Info("No Platform Overrides Fro random rows");
            return [];
        }

        List<RowCalculation> placed = [];
        for (int i = 0, tries = 0; i < platformCount; i++)
        {
            if (ThemeManager.Instance.GetDetailDescriptorByName<PlatformDetails>(RandomWeighted(kinds, seed, row * 100 + i)) is not { } details)
            {
                continue;
            }

            do
            {
                float x = QzRandom.RandomRange(tries++, row, seed, left, right);
                if (placed.TrueForAll(other => MathF.Abs(x - other.m_XPos) >= spacing + (details.m_Size.X + other.m_PlatformDetails.m_Size.X) / 2))
                {
                    placed.Add(new RowCalculation(x, details));
                    break;
                }
            }
            while (tries <= Tries);
        }

        return [.. placed];
    }

    public SceneObject CreateRow() => CreateSceneObject().AddComponent<ManualRow>().SceneObject;

    public SceneObject CreateSceneObject()
    {
        SceneObject created = LevelHelpers.CreateSceneObject();
        Generic.ObjectAttach(created.Transform, Transform);
        return created;
    }

    protected override void RegisterRow()
    {
    }

    public readonly record struct RowCalculation(float m_XPos, PlatformDetails m_PlatformDetails);
}
