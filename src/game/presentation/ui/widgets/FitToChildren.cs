/*
 * Measures the active children each late frame and refits the rectangle when their box has moved
 * since the last fit. SetDirty and the layout methods only raise a flag for each axis; OnLateFrame
 * acts on the flags, width first, and then clears them. Resize moves the two edges of one axis and
 * pushes the children back by as much as the pivot carried them. The box is measured again after a
 * fit, because that push changes the coordinates it is compared in.
 */
namespace Zimbler.Presentation;

/// <summary>
/// Draws its rectangle around its active children, wherever they stand. The children must be anchored at its pivot:
/// one that is tied to an edge would move with that edge.
/// </summary>
public sealed class FitToChildren : Component
{
    /// <summary>
    /// Serves both as half the size of an empty axis and as the movement that is tolerated before a
    /// new fit.
    /// </summary>
    private const float Sliver = 0.1f;

    [Authored] private bool m_ExpandWidth = true;
    [Authored] private bool m_ExpandHeight = true;

    /// <summary>Whether it keeps its place and takes only the size.</summary>
    [Authored] private bool m_CentrePositionAfterResizing;

    /// <summary>Left, right, top, bottom.</summary>
    [Authored] private Vector4 m_Padding;

    private RectTransform? m_Rect;
    private bool m_NeedsHorzontalRefresh;
    private bool m_NeedsVerticalRefresh;
    private Rect m_Fitted;

    public RectTransform RectTransform => m_Rect ??= GetComponent<RectTransform>() ?? SceneObject.AddComponent<RectTransform>();

    public Vector4 Padding { get => m_Padding; set => SetProperty(ref m_Padding, value); }

    public static Rect ExpandRectToIncludeCorners(Rect rect, ReadOnlySpan<Vector3> corners)
    {
        foreach (Vector3 corner in corners)
        {
            rect = rect.Add(new Rect(corner.X, corner.Y, 0f, 0f));
        }

        return rect;
    }

    /// <summary>
    /// An axis that is not to expand gets its flag cleared here, so SetDirty leaves it alone.
    /// </summary>
    public void SetLayoutHorizontal() => m_NeedsHorzontalRefresh = m_ExpandWidth;

    public void SetLayoutVertical() => m_NeedsVerticalRefresh = m_ExpandHeight;

    public void SetDirty()
    {
        SetLayoutHorizontal();
        SetLayoutVertical();
    }

    public void Resize(bool vertical)
    {
        int axis = vertical ? 1 : 0;
        Rect wanted = AroundChildren(), own = RectTransform.Area;
        Vector2 min = RectTransform.OffsetMin, max = RectTransform.OffsetMax;
        Vector3 before = Transform.LocalPosition;
        // Padding is part of the box, so an axis without children is empty only if its padding
        // adds up to zero as well.
        bool empty = wanted.Size[axis] == 0f;
        // Both boxes are in local space, so their difference is how far the edge must travel: own
        // -50 to 50 and wanted -20 to 80 move both edges by 30.
        min[axis] = empty ? -Sliver : min[axis] + wanted.Min[axis] - own.Min[axis];
        max[axis] = empty ? Sliver : max[axis] + wanted.Max[axis] - own.Max[axis];
        (RectTransform.OffsetMin, RectTransform.OffsetMax) = (min, max);
        if (empty)
        {
            return;
        }

        if (m_CentrePositionAfterResizing)
        {
            Transform.LocalPosition = before;
        }

        // The pivot has moved and has taken the children along; they belong inside the new edges.
        Vector2 shift = Vector2.Zero;
        // In that example, with a central pivot, the area reads -50 to 50 again, so the children
        // move by -50 - (-20) = -30 and stay where they were seen.
        shift[axis] = RectTransform.Area.Min[axis] - wanted.Min[axis];
        // Inactive children are moved too, though they are not measured, so they keep their place
        // among the others.
        for (int i = 0; i < Transform.ChildCount; i++)
        {
            if (Transform.GetChild(i).GetComponent<RectTransform>() is { } child)
            {
                child.Position += shift;
            }
        }
    }

    protected override void OnEnable() => SetDirty();

    protected override void OnLateFrame()
    {
        Rect wanted = AroundChildren();
        if (Vector2.Distance(wanted.Min, m_Fitted.Min) + Vector2.Distance(wanted.Max, m_Fitted.Max) > Sliver)
        {
            SetDirty();
        }

        if (m_NeedsHorzontalRefresh)
        {
            Resize(vertical: false);
        }

        if (m_NeedsVerticalRefresh)
        {
            Resize(vertical: true);
        }

        // Storing the box from before the fit would make the next frame see the children's shift
        // as a change and fit again.
        m_Fitted = m_NeedsHorzontalRefresh || m_NeedsVerticalRefresh ? AroundChildren() : m_Fitted;
        m_NeedsHorzontalRefresh = m_NeedsVerticalRefresh = false;
    }

    private void SetProperty<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            SetDirty();
        }
    }

    /// <summary>With the padding, in its own space: a panel that is just popping in has no size in the world.</summary>
    private Rect AroundChildren()
    {
        Rect? box = null;
        Span<Vector3> corners = stackalloc Vector3[4];
        for (int i = 0; i < Transform.ChildCount; i++)
        {
            Transform child = Transform.GetChild(i);
            if (child.SceneObject.ActiveSelf && child.GetComponent<RectTransform>() is { Area: var area })
            {
                for (int corner = 0; corner < corners.Length; corner++)
                {
                    // Remainder and integer division pick the corners (0,0), (1,0), (0,1) and
                    // (1,1) in turn.
                    var point = new Vector3(area.Min + (area.Size * new Vector2(corner % 2, corner / 2)), 0f);
                    corners[corner] = child.LocalPosition + child.LocalRotation.Rotate(point * child.LocalScale);
                }

                // The box starts at the first child's corner; starting from a default rectangle
                // would always draw the pivot into it.
                box = ExpandRectToIncludeCorners(box ?? new Rect(corners[0].X, corners[0].Y, 0f, 0f), corners);
            }
        }

        Rect bare = box ?? default;
        // The lower corner takes left and bottom, the upper one right and top.
        return Rect.FromMinMax(bare.Min - new Vector2(m_Padding.X, m_Padding.W), bare.Max + new Vector2(m_Padding.Y, m_Padding.Z));
    }
}
