/*
 * Turns a speed table into rows of boxes and lights them as the speed changes. Setup has to come
 * first: it fills m_Nodes from the lowest multiplier up, and the other methods walk that list. A
 * new row limit runs the layout again, while SetSpeed only recolours boxes.
 */
namespace Zimbler.Lifecycle;

/// <summary>The speed meter as a column: a row for each multiplier, and in it a box for each level of the meter.</summary>
public sealed class MultiplierMeter : Component
{
    private readonly List<MultiplierMeterNode> m_Nodes = [];

    [Authored] private MultiplierMeterNode m_NodeTemplate = null!;
    [Authored] private Colour[] m_Colors = [];
    [Authored] private int m_MaxLevelsShown = 3;

    /// <summary>How many rows show, from the lowest.</summary>
    public int MaxMultiplierLevelShown
    {
        get => m_MaxLevelsShown;
        set
        {
            // Before Setup there are no rows, so a value set then becomes 0.
            int rows = Maths.Clamp(value, 0, m_Nodes.Count);
            if (rows != m_MaxLevelsShown)
            {
                m_MaxLevelsShown = rows;
                SetPositionsAndColours();
            }
        }
    }

    public void Setup(SpeedIncrementData data)
    {
        m_Nodes.ForEach(static node => node.SceneObject.Destroy());
        m_Nodes.Clear();

        // Level 0 is standing speed, and has no box.
        int multiplier = data[Math.Min(1, data.Count - 1)].Multiplier, increments = 0;
        // A rise in the multiplier closes a row. Multipliers 1, 1, 1, 2, 2, 3 for levels 0 to 5
        // give rows of 2, 2 and 1 boxes, the last added after the loop.
        for (int level = 1; level < data.Count; level++)
        {
            if (multiplier < data[level].Multiplier)
            {
                AddRow(increments, data.GetMultiplierLevelValue(multiplier++));
                increments = 0;
            }

            increments++;
        }

        AddRow(increments, data.GetMultiplierLevelValue(multiplier));
        // The cast turns a negative limit into a huge one, so that shows all rows too. Otherwise
        // the limit stays, and the setter would skip the layout.
        if ((uint)m_MaxLevelsShown > m_Nodes.Count)
        {
            ShowAllMultiplierLevels();
        }
        else
        {
            SetPositionsAndColours();
        }
    }

    public void ShowAllMultiplierLevels() => MaxMultiplierLevelShown = m_Nodes.Count;

    /// <summary>Lights this many boxes, from the bottom.</summary>
    public void SetSpeed(int level)
    {
        foreach (MultiplierMeterNode node in m_Nodes)
        {
            // The last box is the lowest, and level counts down across rows: with rows of 2, 2 and
            // 1, level 3 lights the first row and the lower box of the second.
            for (int box = node.IncrementBoxCount - 1; box >= 0; box--)
            {
                node.SetIncrementBoxOn(box, level-- > 0);
            }
        }
    }

    public void SetPositionsAndColours()
    {
        float top = 0f;
        // Starts with the highest row, at 0, and puts each lower one beneath it. Hidden rows take
        // no height.
        for (int i = m_Nodes.Count - 1; i >= 0; i--)
        {
            MultiplierMeterNode node = m_Nodes[i];
            node.SceneObject.SetActive(i < m_MaxLevelsShown);
            if (i < m_MaxLevelsShown)
            {
                RectTransform row = node.GetComponent<RectTransform>()!;
                row.Position = new Vector2(0f, top);
                top -= row.Size.Y;
            }

            if (m_Colors.Length > 0)
            {
                node.SetBackgroundColour(m_Colors[i % m_Colors.Length]);
            }
        }
    }

    private void AddRow(int increments, float value)
    {
        m_Nodes.Add(m_NodeTemplate.Copy(Transform));
        m_Nodes[^1].Initialize(increments, FormattableString.Invariant($"x{value}"));
    }
}
