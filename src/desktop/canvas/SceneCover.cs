using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>What canvases hide of the scenes behind them, and so need not be drawn.</summary>
internal sealed class SceneCover
{
    /// <summary>In pixels. Behind smaller panels too little is spared.</summary>
    private const float SmallestPanel = 100f;

    /// <summary>Screens fade in within so many frames. Longer than that, one would notice that what lies behind stands still.</summary>
    private const int LongestArrival = 8;

    private readonly List<CanvasItem> m_Items = new(256);
    private readonly List<(Rect Place, int Order)> m_Panels = new(16);
    private readonly List<Rect> m_Hidden = new(16);

    // For how many frames a screen has been fading, and the order of its camera.
    private (int Frames, int Order) m_Fading;

    /// <summary>The topmost screen that fills the window, such as the shop, and its place among the items of its canvas.</summary>
    public (Canvas Canvas, int Place)? Backdrop { get; private set; }

    public void BeginFrame()
    {
        Backdrop = null;
        m_Panels.Clear();
        int? fading = null;
        foreach (Canvas canvas in Canvas.InDrawingOrder())
        {
            if (canvas.Camera == null || !canvas.Camera.IsActiveAndEnabled || canvas.Camera.Target != null)
            {
                continue;
            }

            canvas.Collect(m_Items);
            for (int i = 0; i < m_Items.Count; i++)
            {
                (Rect solid, float opacity) = SolidPartOf(m_Items[i]);
                bool fills = Screen.Width - solid.Width < 0.5f && Screen.Height - solid.Height < 0.5f;
                if (fills && opacity >= 1f)
                {
                    Backdrop = (canvas, i);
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
        }

        m_Fading = fading is { } order ? (m_Fading.Frames + 1, order) : default;
    }

    /// <summary>Whether nothing shows of what a camera sees of the scene.</summary>
    public bool HidesSceneOf(Camera camera) => Backdrop is var (canvas, _) && IsBefore(camera, canvas.Camera!.Order);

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
