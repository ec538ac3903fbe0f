namespace Engine;

/// <summary>
/// The rectangle of an interface element, tied to its parent's by two anchors. It writes x and y of the object's local
/// position, and follows when code moves the transform instead. An element without one has its parent's rectangle.
/// Below a <see cref="Layout"/> the anchors do not count, and the position is a shift from the place that it is given.
/// </summary>
public sealed class RectTransform : Component
{
    /// <summary>The anchors as fractions of the parent: (0, 0) is bottom left. Anchors that lie apart stretch the element.</summary>
    public Vector2 AnchorMin = new(0.5f);
    public Vector2 AnchorMax = new(0.5f);

    /// <summary>The point that the element is placed by, turns about and scales from, as a fraction of itself.</summary>
    public Vector2 Pivot = new(0.5f);

    /// <summary>How much larger the element is than the space between its anchors. With none at all, it is as large as its text or layout.</summary>
    public Vector2 Size;

    /// <summary>The least that it measures when its content gives the size.</summary>
    public Vector2 MinSize;

    /// <summary>When its content gives the width, it stays at least this much narrower than its parent; 0 sets no limit.</summary>
    public float LeavesFree;

    /// <summary>Its share of the room that is left over in a row or column.</summary>
    public float Grow;

    /// <summary>A row or column does not stretch it across.</summary>
    public bool Hugs;

    /// <summary>Its parent's layout leaves it to its anchors.</summary>
    public bool Floats;

    private Vector2 m_Position;
    private Vector2? m_LastPlaced;

    /// <summary>Both anchors at once; nothing while they lie apart.</summary>
    [Authored]
    public Vector2? Anchor
    {
        get => AnchorMin == AnchorMax ? AnchorMin : null;
        set => (AnchorMin, AnchorMax) = (value ?? AnchorMin, value ?? AnchorMax);
    }

    /// <summary>The anchored position: from the anchors to the pivot.</summary>
    [Authored]
    public Vector2 Position
    {
        get
        {
            if (m_LastPlaced.HasValue)
            {
                FollowTransform(ParentArea);
            }

            return m_Position;
        }

        set
        {
            m_Position = value;
            if (m_LastPlaced.HasValue)
            {
                MoveTransform(ParentArea);
            }
        }
    }

    /// <summary>From the lower anchor to the bottom left corner.</summary>
    public Vector2 OffsetMin
    {
        get => Position - (Size * Pivot);
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>From the upper anchor to the top right corner.</summary>
    public Vector2 OffsetMax
    {
        get => Position + (Size * (Vector2.One - Pivot));
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>The rectangle around the pivot, in canvas units, as it is now.</summary>
    public Rect Area => PlaceIn(ParentArea);

    /// <summary>The place in its parent that the layout there gave it last.</summary>
    internal Rect Slot { get; set; }

    private Layout? PlacedBy => !Floats && Transform.Parent?.GetComponent<Layout>() is { Enabled: true } layout ? layout : null;

    private Rect ParentArea
    {
        get
        {
            Rect area = Canvas.AreaOf(Transform.Parent);
            PlacedBy?.Arrange(area);
            return area;
        }
    }

    /// <summary>Where a pixel lies in the element: (0, 0) is its bottom left corner, (1, 1) its top right one.</summary>
    internal Vector2 FractionAt(Vector2 pixel)
    {
        Rect area = Area;
        Vector2 point = Matrix3x2.Invert(Canvas.ToPixels(Transform), out Matrix3x2 toLocal) ? Vector2.Transform(pixel, toLocal) : area.Min;
        return new Vector2(Maths.InverseLerp(area.Min.X, area.Max.X, point.X), Maths.InverseLerp(area.Min.Y, area.Max.Y, point.Y));
    }

    internal Rect PlaceIn(Rect parent)
    {
        FollowTransform(parent);
        MoveTransform(parent);
        Vector2 size = PlacedBy != null ? Slot.Size : SizeIn(parent);
        return new Rect(-size.X * Pivot.X, -size.Y * Pivot.Y, size.X, size.Y);
    }

    internal float WantedWidth() => Size.X > 0f ? Size.X : MathF.Max(MinSize.X, GetComponent<IHasNaturalSize>()?.NaturalWidth() ?? 0f);

    internal float WantedHeight(float width) =>
        Size.Y > 0f ? Size.Y : MathF.Max(MinSize.Y, GetComponent<IHasNaturalSize>()?.NaturalHeight(width) ?? 0f);

    // From here on, a move of the transform is told from the place that layout gave it.
    protected override void OnPrepare() => PlaceIn(ParentArea);

    private Vector2 AnchorPoint(Rect parent) =>
        PlacedBy != null ? Slot.Min + (Slot.Size * Pivot) : parent.Min + (parent.Size * (AnchorMin + ((AnchorMax - AnchorMin) * Pivot)));

    private Vector2 SizeIn(Rect parent)
    {
        Vector2 size = (parent.Size * (AnchorMax - AnchorMin)) + Size;

        // A text wraps and shrinks rather than outgrow what it is written on.
        Vector2 most = parent.Width > 0f && parent.Height > 0f && GetComponent<Label>() != null ? parent.Size : new Vector2(float.PositiveInfinity);
        most.X = LeavesFree > 0f ? MathF.Max(0f, parent.Width - LeavesFree) : most.X;
        size.X = Size.X == 0f && AnchorMin.X == AnchorMax.X ? MathF.Min(WantedWidth(), most.X) : size.X;
        size.Y = Size.Y == 0f && AnchorMin.Y == AnchorMax.Y ? MathF.Min(WantedHeight(size.X), most.Y) : size.Y;
        return size;
    }

    private void FollowTransform(Rect parent)
    {
        Vector2 local = Transform.LocalPosition.AsVector2();
        if (m_LastPlaced.HasValue && local != m_LastPlaced.Value)
        {
            m_Position = local - AnchorPoint(parent);
            m_LastPlaced = local;
        }
    }

    private void MoveTransform(Rect parent)
    {
        Vector2 place = AnchorPoint(parent) + m_Position;
        m_LastPlaced = place;
        if (Transform.LocalPosition.AsVector2() != place)
        {
            Transform.LocalPosition = new Vector3(place, Transform.LocalPosition.Z);
        }
    }

    private void SetOffsets(Vector2 min, Vector2 max)
    {
        Size = max - min;
        Position = min + (Size * Pivot);
    }
}
