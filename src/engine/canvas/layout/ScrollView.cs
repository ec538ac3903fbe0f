namespace Engine;

/// <summary>A window on its first child, which is usually a row, a column or a grid that is longer than the view.</summary>
public sealed class ScrollView : ScrollArea
{
    private const float Notch = 120f;
    private const float Friction = 4f;

    /// <summary>Stretched in its parent over the part that shows; the parent is switched off while everything does.</summary>
    public RectTransform? Thumb;

    private Vector2 m_ContentSize;
    private float m_ViewLength;
    private float? m_Target;

    /// <summary>From 0 at the left or top end to 1 at the other; 0 while everything shows.</summary>
    public float Position
    {
        get
        {
            LayOut();
            return Maths.InverseLerp(0f, Range, Offset);
        }

        set
        {
            LayOut();
            (Offset, Speed, m_Target) = (Maths.Clamp01(value) * Range, 0f, null);
        }
    }

    public Vector2 ContentSize
    {
        get
        {
            LayOut();
            return m_ContentSize;
        }
    }

    /// <summary>Glides until an element of the content is as near the middle as it can be.</summary>
    public void ScrollTo(Transform element)
    {
        LayOut();
        m_Target = Maths.Clamp(Offset + Distance(Canvas.PixelsOf(element).Centre) - Distance(Canvas.PixelsOf(Transform).Centre), 0f, Range);
    }

    internal override void Turn(float notches) => m_Target = Maths.Clamp((m_Target ?? Offset) - (notches * Notch), 0f, Range);

    protected override void OnEnable() => ShowThumb();

    protected override void OnLateFrame() => ShowThumb();

    private protected override void OnReleased() => m_Target = null;

    private protected override void Glide(float seconds)
    {
        if (m_Target != null || Offset < 0f || Offset > Range)
        {
            m_Target = Approach(Maths.Clamp(m_Target ?? Offset, 0f, Range), seconds) ? null : m_Target;
        }
        else
        {
            Offset += Speed * seconds;
            Speed = MathF.Abs(Speed) < 5f ? 0f : Speed * MathF.Exp(-Friction * seconds);
        }
    }

    private protected override void Place(List<RectTransform> children, Rect room)
    {
        (m_ContentSize, m_ViewLength, Range) = (Vector2.Zero, room.Size[Along], 0f);
        if (children is [RectTransform content, ..])
        {
            m_ContentSize = room.Size;
            m_ContentSize[Along] = Direction == LayoutDirection.Row ? content.WantedWidth() : content.WantedHeight(room.Width);
            Range = MathF.Max(0f, m_ContentSize[Along] - m_ViewLength);

            Vector2 corner = Vector2.Zero;
            corner[Along] = -Offset;
            content.Slot = At(room, corner, Vector2.Max(m_ContentSize, room.Size));
        }
    }

    private void ShowThumb()
    {
        if (Thumb != null)
        {
            LayOut();
            Thumb.Transform.Parent!.SceneObject.SetActive(Range > 0f);
            float from = Maths.InverseLerp(0f, m_ViewLength + Range, Offset), to = Maths.InverseLerp(0f, m_ViewLength + Range, Offset + m_ViewLength);
            (Thumb.AnchorMin, Thumb.AnchorMax) = Direction == LayoutDirection.Row
                ? (new Vector2(from, 0f), new Vector2(to, 1f))
                : (new Vector2(0f, 1f - to), new Vector2(1f, 1f - from));
        }
    }
}
