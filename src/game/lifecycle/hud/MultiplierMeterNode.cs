/*
 * Keeps the boxes, label and background of one row for MultiplierMeter, which initializes each
 * fresh copy and then colours it by box index. Initialize also sets the row's height, which the
 * meter needs to stack the rows.
 */
namespace Zimbler.Lifecycle;

/// <summary>One row of the speed column. Its boxes are counted from the top.</summary>
public sealed class MultiplierMeterNode : Component
{
    private readonly List<CanvasImage> m_IncrementBoxes = [];

    [Authored] private CanvasImage m_IncrementBox = null!;
    [Authored] private Label? m_MultiplierText;
    [Authored] private Colour m_OnColour;
    [Authored] private Colour m_OffColour;

    public int IncrementBoxCount => m_IncrementBoxes.Count;

    /// <summary>Called once, on a new row.</summary>
    public void Initialize(int increments, string text)
    {
        m_MultiplierText?.Text = text;
        // The authored box is always the first, so even 0 increments give a row with one box.
        m_IncrementBoxes.Add(m_IncrementBox);
        RectTransform row = GetComponent<RectTransform>()!;
        // Read before the row grows, as it is the height of one box: 3 boxes at 20 sit 0, 20 and
        // 40 down, in a row of 60.
        float height = row.Size.Y;
        for (int i = 1; i < increments; i++)
        {
            CanvasImage box = m_IncrementBox.Copy(Transform);
            box.GetComponent<RectTransform>()!.Position = m_IncrementBox.GetComponent<RectTransform>()!.Position - new Vector2(0f, i * height);
            m_IncrementBoxes.Add(box);
        }

        row.Size.Y = IncrementBoxCount * height;
    }

    public void SetIncrementBoxOn(int index, bool on) => m_IncrementBoxes[index].Colour = on ? m_OnColour : m_OffColour;

    public void SetBackgroundColour(Colour colour) => GetComponent<CanvasImage>()!.Colour = colour;
}
