namespace Engine;

/// <summary>Its children are pages, and one of them comes to rest in the middle. Drags, arrow keys, the wheel and a click on a neighbour turn it.</summary>
public sealed class PageList : ScrollArea, IPointerHandler
{
    /// <summary>A drag that would go on for this long decides which page it ends on.</summary>
    private const float FlickSeconds = 0.2f;

    /// <summary>The length of a page along the list; 0 for that of the list. Less lets the neighbours show.</summary>
    public float PageLength;

    public float NeighbourScale = 1f;

    /// <summary>
    /// The row stops at its ends, in place of bringing the first and the last page to the middle. While there is room for all,
    /// they stand still, and the scale alone shows which one is current.
    /// </summary>
    public bool StopsAtEnds;

    /// <summary>Shown whenever the list is switched on, unless code has chosen a page since it was last on.</summary>
    public int StartPage;

    /// <summary>Another page has become the current one; it may still be on its way to the middle.</summary>
    public ConfigurableEvent<int> OnPageChanged = new();

    /// <summary>A change has ended, also one to the page that was showing.</summary>
    public ConfigurableEvent<int> OnSettled = new();

    private int? m_Page;
    private float m_Pitch;

    /// <summary>How far the pages are from where the current one would be in the middle.</summary>
    private float m_Shift;
    private bool m_Moving;

    public int Page => Within(m_Page ?? StartPage);

    public int PageCount
    {
        get
        {
            using Scratch<RectTransform> scratch = BorrowChildren(out List<RectTransform> pages);
            return pages.Count;
        }
    }

    public void Add(SceneObject page) => page.Transform.SetParent(Transform, keepWorldPose: false);

    /// <summary>Destroys a page. The current one stays in the middle, if it is not the one.</summary>
    public void Remove(int page)
    {
        using Scratch<RectTransform> scratch = BorrowChildren(out List<RectTransform> pages);
        if (page < 0 || page >= pages.Count)
        {
            Logger.Error($"[PageList] There is no page {page}.", this);
            return;
        }

        int current = Page;
        pages[page].SceneObject.Destroy();
        m_Page = page < current ? current - 1 : current;
        if (page == current && PageCount > 0)
        {
            m_Moving = true;
            OnPageChanged.Invoke(Page);
        }
    }

    public void Clear()
    {
        using Scratch<RectTransform> scratch = BorrowChildren(out List<RectTransform> pages);
        pages.ForEach(static page => page.SceneObject.Destroy());
        (m_Page, m_Moving) = (null, false);
    }

    /// <summary>Glides to a page. One past the last is taken for the last.</summary>
    [Callable]
    public void GoTo(int page)
    {
        int before = Page;
        (m_Page, m_Moving) = (Within(page), true);
        if (Page != before)
        {
            OnPageChanged.Invoke(Page);
        }
    }

    /// <summary>Like <see cref="GoTo"/>, but the page is there at once.</summary>
    public void JumpTo(int page)
    {
        GoTo(page);
        LayOut();
        (Offset, Speed) = (Page * m_Pitch, 0f);
    }

    [Callable]
    public void Next() => GoTo(Page + 1);

    [Callable]
    public void Previous() => GoTo(Page - 1);

    void IPointerHandler.OnPointerClick(PointerEvent pointer)
    {
        float fromMiddle = Distance(pointer.Position) - Distance(Canvas.PixelsOf(Transform).Centre);
        if (!IsDragged && m_Pitch > 0f)
        {
            TurnByHand(Maths.RoundToInt((Offset + fromMiddle - m_Shift) / m_Pitch) - Page);
        }
    }

    internal override void Turn(float notches)
    {
        // A wheel that runs freely reports many small steps, which would race through the pages.
        if (MathF.Abs(notches) >= 1f || !m_Moving)
        {
            TurnByHand(-MathF.Sign(notches));
        }
    }

    internal override bool Claims(Transform element)
    {
        using Scratch<RectTransform> scratch = BorrowChildren(out List<RectTransform> pages);
        return pages.Count > 0 && !element.IsChildOf(pages[Page].Transform);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        (m_Page, m_Moving) = (null, false);
    }

    protected override void OnFrame()
    {
        (Key back, Key on) = Direction == LayoutDirection.Row ? (Key.Left, Key.Right) : (Key.Up, Key.Down);
        int pages = (Input.WentDown(on) ? 1 : 0) - (Input.WentDown(back) ? 1 : 0);

        // The keys are for the list that the pointer could reach, not for one below a popup.
        if (pages != 0 && Canvas.GraphicAt(Canvas.PixelsOf(Transform).Centre) is { } top && top.Transform.IsChildOf(Transform))
        {
            TurnByHand(pages);
        }

        base.OnFrame();
    }

    private protected override void OnReleased()
    {
        int nearest = Maths.RoundToInt(Offset / m_Pitch);
        GoTo(Maths.Clamp(Maths.RoundToInt((Offset + (Speed * FlickSeconds)) / m_Pitch), Math.Min(nearest, Page - 1), Math.Max(nearest, Page + 1)));
    }

    private protected override void Glide(float seconds)
    {
        if (m_Moving && Approach(Page * m_Pitch, seconds))
        {
            m_Moving = false;
            OnSettled.Invoke(Page);
        }
    }

    private protected override void Place(List<RectTransform> children, Rect room)
    {
        Vector2 full = room.Size;
        full[Along] = PageLength > 0f ? PageLength : full[Along];
        m_Pitch = MathF.Max(full[Along] + Gap, 1f);
        Range = Math.Max(0, children.Count - 1) * m_Pitch;
        Offset = m_Moving || IsDragged ? Offset : Page * m_Pitch;
        m_Shift = StopsAtEnds ? ShiftToEnds(room.Size[Along], full[Along]) : 0f;
        for (int i = 0; i < children.Count; i++)
        {
            RectTransform page = children[i];
            var size = new Vector2(page.Size.X > 0f ? page.Size.X : full.X, page.Size.Y > 0f ? page.Size.Y : full.Y);
            Vector2 corner = (room.Size - size) / 2f;
            corner[Along] += (i * m_Pitch) - Offset + m_Shift;
            page.Slot = At(room, corner, size);
            if (NeighbourScale != 1f)
            {
                page.Transform.LocalScale = new Vector3(Maths.Lerp(1f, NeighbourScale, MathF.Abs(i - (Offset / m_Pitch))));
            }
        }
    }

    private float ShiftToEnds(float room, float page)
    {
        float begin = ((room - page) / 2f) - Offset;
        float spare = room - page - Range;
        return (spare > 0f ? spare / 2f : Maths.Clamp(begin, spare, 0f)) - begin;
    }

    private int Within(int page) => Math.Max(0, Math.Min(page, PageCount - 1));

    private void TurnByHand(int pages)
    {
        if (ManualScrolling && !IsDragged && Within(Page + pages) != Page)
        {
            GoTo(Page + pages);
        }
    }
}
