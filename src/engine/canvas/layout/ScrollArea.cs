namespace Engine;

/// <summary>
/// Base of what is dragged and turned with the mouse wheel. A drag that begins on a button inside is taken from that button,
/// which then does not click.
/// </summary>
public abstract class ScrollArea : Layout, IPointerHandler
{
    /// <summary>How much of a drag beyond an end is followed.</summary>
    private const float Give = 0.35f;

    public LayoutDirection Direction;

    /// <summary>Whether the player may scroll. Code always may.</summary>
    public bool ManualScrolling = true;

    public ConfigurableEvent OnDragBegan = new();
    public ConfigurableEvent OnDragEnded = new();

    private float m_Grip;
    private float m_LastOffset;

    public bool IsDragged { get; private set; }

    /// <summary>How far it is scrolled from its beginning, in canvas units.</summary>
    private protected float Offset { get; set; }

    /// <summary>Of the offset, in a second.</summary>
    private protected float Speed { get; set; }

    /// <summary>The offset at its end, as it was last laid out.</summary>
    private protected float Range { get; set; }

    private protected int Along => (int)Direction;

    void IPointerHandler.OnBeginDrag(PointerEvent pointer)
    {
        if (ManualScrolling)
        {
            LayOut();
            (IsDragged, Speed, m_LastOffset) = (true, 0f, Offset);
            m_Grip = Offset + Distance(pointer.Position);
            OnDragBegan.Invoke();
        }
    }

    void IPointerHandler.OnDrag(PointerEvent pointer)
    {
        if (IsDragged)
        {
            float wanted = m_Grip - Distance(pointer.Position);
            Offset = Maths.Lerp(Maths.Clamp(wanted, 0f, Range), wanted, Give);
        }
    }

    void IPointerHandler.OnEndDrag(PointerEvent pointer)
    {
        if (IsDragged)
        {
            IsDragged = false;
            OnReleased();
            OnDragEnded.Invoke();
        }
    }

    /// <summary>Positive notches lead towards the beginning.</summary>
    internal abstract void Turn(float notches);

    /// <summary>Whether a press on this element is the area's own, whatever controls the element has.</summary>
    internal virtual bool Claims(Transform element) => false;

    protected override void OnDisable() => (IsDragged, Speed) = (false, 0f);

    protected override void OnFrame()
    {
        float seconds = Time.UnscaledDeltaTime;
        LayOut();
        if (!IsDragged)
        {
            Glide(seconds);
        }
        else if (seconds > 0f)
        {
            // Smoothed, because a mouse does not report in every frame.
            Speed = Maths.Lerp(Speed, (Offset - m_LastOffset) / seconds, seconds * 20f);
            m_LastOffset = Offset;
        }
    }

    private protected void LayOut() => Arrange(Canvas.AreaOf(Transform));

    /// <summary>One frame's movement while nothing holds it.</summary>
    private protected abstract void Glide(float seconds);

    private protected virtual void OnReleased()
    {
    }

    /// <summary>Springs towards an offset, and answers whether it rests there.</summary>
    private protected bool Approach(float target, float seconds)
    {
        float speed = Speed;
        Offset = Maths.SmoothDamp(Offset, target, ref speed, 0.09f, seconds);
        bool arrived = MathF.Abs(Offset - target) < 0.5f;
        (Offset, Speed) = arrived ? (target, 0f) : (Offset, speed);
        return arrived;
    }

    /// <summary>How far along the list a pixel lies from the element's pivot.</summary>
    private protected float Distance(Vector2 pixel)
    {
        Vector2 point = Matrix3x2.Invert(Canvas.ToPixels(Transform), out Matrix3x2 toLocal) ? Vector2.Transform(pixel, toLocal) : default;
        return Direction == LayoutDirection.Row ? point.X : -point.Y;
    }

    // It shows a part of its content, so that says nothing about its own size.
    private protected override float WidthOf(List<RectTransform> children) => 0f;

    private protected override float HeightOf(List<RectTransform> children, float width) => 0f;
}
