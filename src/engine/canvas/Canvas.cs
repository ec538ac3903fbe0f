using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The root of a tree of interface elements. It covers the screen and is drawn right after its camera, or lies in the scene.</summary>
public sealed partial class Canvas : Component
{
    /// <summary>How far in front of its camera a canvas lies.</summary>
    public const float Depth = 20f;

    private static readonly List<Canvas> s_Running = [];
    private static readonly List<Component> s_Components = new(8);

    /// <summary>An orthographic, unrotated camera. A canvas without one takes presses but is not drawn.</summary>
    public Camera? Camera;

    /// <summary>Among the canvases of one camera, higher ones lie on top.</summary>
    public int SortingOrder;

    /// <summary>The screen that the layout was made for, in canvas units.</summary>
    public Vector2 ReferenceSize = new(720f, 1280f);

    /// <summary>Whether the canvas keeps the reference width (0), the reference height (1) or a mean of both.</summary>
    public float Match = 0.5f;

    /// <summary>Ignores <see cref="Match"/> and scales so that all of the reference size fits, whatever the window's shape.</summary>
    public bool FitReference;

    static Canvas() => World.OnReset(() =>
    {
        s_Running.Clear();
        s_InScene.Clear();
        s_Components.Clear();
    });

    public float PixelsPerUnit
    {
        get
        {
            Vector2 ratio = ScreenSize / ReferenceSize;
            return FitReference ? MathF.Min(ratio.X, ratio.Y) : MathF.Pow(ratio.X, 1f - Match) * MathF.Pow(ratio.Y, Match);
        }
    }

    /// <summary>The screen in canvas units, around its middle.</summary>
    public Rect Area
    {
        get
        {
            Vector2 size = InScene ? ReferenceSize : ScreenSize / PixelsPerUnit;
            return new Rect(-size.X / 2f, -size.Y / 2f, size.X, size.Y);
        }
    }

    internal Matrix3x2 ToScreen => InScene ? Matrix3x2.Identity : Matrix3x2.CreateScale(PixelsPerUnit) * Matrix3x2.CreateTranslation(ScreenSize / 2f);

    // A minimised window has no size.
    private static Vector2 ScreenSize => Vector2.Max(new Vector2(Screen.Width, Screen.Height), Vector2.One);

    private (float Camera, int Canvas) Rank => (Camera != null ? Camera.Order : 0f, SortingOrder);

    /// <summary>The running canvases that cover the screen, lowest first.</summary>
    public static ReadOnlySpan<Canvas> InDrawingOrder()
    {
        // An insertion sort keeps equal canvases in the order in which they appeared.
        for (int i = 1; i < s_Running.Count; i++)
        {
            for (int j = i; j > 0 && s_Running[j].Rank.CompareTo(s_Running[j - 1].Rank) < 0; j--)
            {
                (s_Running[j], s_Running[j - 1]) = (s_Running[j - 1], s_Running[j]);
            }
        }

        return CollectionsMarshal.AsSpan(s_Running);
    }

    /// <summary>The rectangle of any element around its pivot, in canvas units, as it is now.</summary>
    public static Rect AreaOf(Transform? element)
    {
        for (; element != null; element = element.Parent)
        {
            if (element.GetComponent<Canvas>() is { } canvas)
            {
                canvas.PlaceBeforeCamera();
                return canvas.Area;
            }

            if (element.GetComponent<RectTransform>() is { } rect)
            {
                return rect.Area;
            }
        }

        return default;
    }

    /// <summary>The upright box around an element, in pixels from the bottom left corner.</summary>
    public static Rect PixelsOf(Transform element) => AreaOf(element).Transformed(ToPixels(element));

    /// <summary>The topmost graphic that catches presses at a pixel.</summary>
    public static Graphic? GraphicAt(Vector2 pixel)
    {
        using var scratch = Scratch<CanvasItem>.Borrow(out List<CanvasItem> items);
        ReadOnlySpan<Canvas> canvases = InDrawingOrder();
        for (int c = canvases.Length - 1; c >= 0; c--)
        {
            canvases[c].Collect(items);
            for (int i = items.Count - 1; i >= 0; i--)
            {
                if (items[i].Source is Graphic { RaycastTarget: true } target && items[i].Covers(pixel))
                {
                    return target;
                }
            }
        }

        return null;
    }

    /// <summary>The object whose <see cref="IPointerHandler"/>s would hear a press at a pixel.</summary>
    public static SceneObject? ReceiverAt(Vector2 pixel) => PointerRouter.ReceiverOf(GraphicAt(pixel));

    /// <summary>Lays the canvas out and fills the list with what it shows, lowest first.</summary>
    public void Collect(List<CanvasItem> items)
    {
        items.Clear();
        if (IsActiveAndEnabled)
        {
            PlaceBeforeCamera();
            Collect(Transform, Area, ToScreen, 1f, null, items);
        }
    }

    /// <summary>Gives the canvas the world pose at which it fills its camera's view.</summary>
    internal void PlaceBeforeCamera()
    {
        if (Camera != null && !InScene)
        {
            Transform.Position = Camera.Transform.Position + new Vector3(0f, 0f, Depth);
            Transform.LocalScale = new Vector3(2f * Camera.OrthographicSize / Area.Height);
        }
    }

    /// <summary>From an element's own space to pixels, as it was last laid out.</summary>
    internal static Matrix3x2 ToPixels(Transform? element) =>
        element == null ? Matrix3x2.Identity
        : element.GetComponent<Canvas>() is { } canvas ? canvas.ToScreen
        : ToParent(element) * ToPixels(element.Parent);

    /// <summary>An object's place in its parent as seen from the front: a turn about x or y narrows it, like a card.</summary>
    internal static Matrix3x2 ToParent(Transform element)
    {
        Matrix4x4 turn = Matrix4x4.CreateFromQuaternion(element.LocalRotation);
        Vector3 scale = element.LocalScale;
        Vector3 position = element.LocalPosition;
        return new Matrix3x2(turn.M11 * scale.X, turn.M12 * scale.X, turn.M21 * scale.Y, turn.M22 * scale.Y, position.X, position.Y);
    }

    protected override void OnEnable()
    {
        (InScene ? s_InScene : s_Running).Add(this);
        PlaceBeforeCamera();
    }

    protected override void OnDisable() => (InScene ? s_InScene : s_Running).Remove(this);

    protected override void OnFrame() => PlaceBeforeCamera();

    private static void Collect(Transform element, Rect area, Matrix3x2 toScreen, float alpha, Rect? clip, List<CanvasItem> items)
    {
        CanvasGroup? group = element.GetComponent<CanvasGroup>();
        if (group != null && group.Enabled)
        {
            alpha *= Maths.Clamp01(group.Alpha);
        }

        element.GetComponents(s_Components);
        foreach (Component component in s_Components)
        {
            if (component is Graphic or Drawable && component.Enabled)
            {
                items.Add(new CanvasItem(component, area, toScreen, alpha, clip));
            }
        }

        if (element.GetComponent<ClipArea>() is { Enabled: true })
        {
            Rect pixels = area.Transformed(toScreen);
            clip = clip?.Intersection(pixels) ?? pixels;
        }

        if (element.GetComponent<Layout>() is { Enabled: true } layout)
        {
            layout.Arrange(area);
        }

        for (int i = 0; i < element.ChildCount; i++)
        {
            Transform child = element.GetChild(i);
            if (child.SceneObject.ActiveSelf)
            {
                RectTransform? rect = child.GetComponent<RectTransform>();
                Rect childArea = rect != null ? rect.PlaceIn(area) : area;
                Collect(child, childArea, ToParent(child) * toScreen, alpha, clip, items);
            }
        }
    }
}
