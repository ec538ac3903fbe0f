using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>What the canvases show in this frame, and what they hide of the scenes behind them, which need not be drawn.</summary>
internal sealed class SceneCover
{
    /// <summary>In pixels. Behind smaller panels too little is spared.</summary>
    private const float SmallestPanel = 100f;

    /// <summary>Screens fade in within so many frames. Longer than that, one would notice that what lies behind stands still.</summary>
    private const int LongestArrival = 8;

    private readonly List<(Canvas Canvas, List<CanvasItem> Items)> m_Shown = new(16);
    private readonly Stack<List<CanvasItem>> m_Spare = [];
    private readonly List<(Rect Place, int Order)> m_Panels = new(16);
    private readonly List<Rect> m_Hidden = new(16);

    // For how many frames a screen has been fading, and the order of its camera.
    private (int Frames, int Order) m_Fading;

    // The order of the camera that shows the topmost screen which fills the window, such as the shop.
    private int? m_Backdrop;

    /// <summary>The canvases that can be seen, in drawing order, and what they show.</summary>
    public ReadOnlySpan<(Canvas Canvas, List<CanvasItem> Items)> Shown => CollectionsMarshal.AsSpan(m_Shown);

    public void BeginFrame()
    {
        m_Backdrop = null;
        m_Panels.Clear();
        ForgetShown();
        int? fading = null;
        foreach (Canvas canvas in Canvas.InDrawingOrder())
        {
            if (canvas.Camera == null || !canvas.Camera.IsActiveAndEnabled || canvas.Camera.Target != null)
            {
                continue;
            }

            List<CanvasItem> items = m_Spare.TryPop(out List<CanvasItem>? spare) ? spare : new List<CanvasItem>(256);
            canvas.Collect(items);
            int hidden = 0;
            for (int i = 0; i < items.Count; i++)
            {
                (Rect solid, float opacity) = SolidPartOf(items[i]);
                bool fills = Screen.Width - solid.Width < 0.5f && Screen.Height - solid.Height < 0.5f;
                if (fills && opacity >= 1f)
                {
                    (m_Backdrop, hidden) = (canvas.Camera.Order, i);
                    ForgetShown();
                }
                else if (fills)
                {
                    fading = canvas.Camera.Order;
                }
                else if (opacity >= 1f && MathF.Min(solid.Width, solid.Height) > SmallestPanel)
                {
                    m_Panels.Add((solid, canvas.Camera.Order));
                }
            }

            items.RemoveRange(0, hidden);
            m_Shown.Add((canvas, items));
        }

        m_Fading = fading is { } order ? (m_Fading.Frames + 1, order) : default;
    }

    /// <summary>Whether nothing shows of what a camera sees of the scene.</summary>
    public bool HidesSceneOf(Camera camera) => m_Backdrop is { } order && IsBefore(camera, order);

    /// <summary>Whether a screen that fills the window is just appearing before it.</summary>
    public bool FadesOver(Camera camera) => m_Fading.Frames is > 0 and <= LongestArrival && IsBefore(camera, m_Fading.Order);

    /// <summary>The parts of the window where a panel hides it.</summary>
    public ReadOnlySpan<Rect> PanelsBefore(Camera camera)
    {
        m_Hidden.Clear();
        foreach ((Rect place, int order) in m_Panels)
        {
            if (IsBefore(camera, order) && !LiesInHidden(place))
            {
                m_Hidden.Add(place);
            }
        }

        return CollectionsMarshal.AsSpan(m_Hidden);
    }

    private static bool IsBefore(Camera camera, int order) => camera.Target == null && camera.Order <= order;

    /// <summary>
    /// The part of the window that an item hides, if nothing shines through. A plain fade hides none: behind it a new scene is drawn for
    /// the first time, which may take long.
    /// </summary>
    private static (Rect Pixels, float Opacity) SolidPartOf(in CanvasItem item)
    {
        if (item.Source is not CanvasImage { Sprite: { IsIcon: false } frame, Fill: >= 1f } image
            || image.Alpha * item.Alpha <= 0f || item.ToScreen is not { M12: 0f, M21: 0f })
        {
            return default;
        }

        Rect solid = SpriteDrawer.SolidPartOf(frame, item.Area).Transformed(item.ToScreen).Intersection(new Rect(0f, 0f, Screen.Width, Screen.Height));
        return (item.Clip?.Intersection(solid) ?? solid, image.Alpha * item.Alpha);
    }

    private void ForgetShown()
    {
        foreach (var (_, items) in m_Shown)
        {
            items.Clear();
            m_Spare.Push(items);
        }

        m_Shown.Clear();
    }

    private bool LiesInHidden(Rect place)
    {
        foreach (Rect larger in m_Hidden)
        {
            if (larger.Intersection(place) == place)
            {
                return true;
            }
        }

        return false;
    }
}
