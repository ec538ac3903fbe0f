namespace Engine;

public sealed partial class Camera
{
    private static readonly LiveList<Camera> s_Running = new();
    private static readonly List<Camera> s_InOrder = [];

    static Camera() => World.OnReset(() =>
    {
        BeforeAnyDraws = null;
        Painter = null;
        s_InOrder.Clear();
        s_Darkroom = null;
    });

    /// <summary>Raised before each camera gathers what it sees, after that camera's own <see cref="BeforeDraw"/>.</summary>
    public static event Action<Camera>? BeforeAnyDraws;

    public event Action? BeforeDraw;

    public event Action? AfterDraw;

    /// <summary>Puts a camera's view into pixels. The window sets it; without one only the events are raised.</summary>
    public static Action<Camera>? Painter { get; set; }

    /// <summary>The first running camera with the tag "MainCamera".</summary>
    public static Camera? Main
    {
        get
        {
            foreach (var camera in s_Running.Settle())
            {
                if (camera.SceneObject.Tag == "MainCamera")
                {
                    return camera;
                }
            }

            return null;
        }
    }

    /// <summary>Whether any camera paints over the whole screen.</summary>
    public static bool AnyFillsScreen
    {
        get
        {
            foreach (var camera in Running)
            {
                if (camera.FillsScreen)
                {
                    return true;
                }
            }

            return false;
        }
    }

    /// <summary>Whether a later camera paints over the whole screen, as a loading screen does, so that nothing of this one's picture shows.</summary>
    public bool IsCovered
    {
        get
        {
            foreach (var other in Running)
            {
                if (Target == null && other.Order > Order && other.FillsScreen)
                {
                    return true;
                }
            }

            return false;
        }
    }

    internal static ReadOnlySpan<Camera> Running => s_Running.Settle();

    internal List<(Mesh Mesh, Material Material, Matrix4x4 World)> Extras { get; } = [];

    internal List<(Mesh Mesh, Material Material, DrawInstance Instance)> Marks { get; } = [];

    internal bool IsSceneHidden { get; private set; }

    private bool FillsScreen => Target == null && Clear == CameraClear.Colour && FillsTarget;

    /// <summary>Draws every running camera, lowest order first.</summary>
    public static void RenderAll()
    {
        s_InOrder.Clear();
        foreach (var camera in s_Running.Settle())
        {
            int place = s_InOrder.Count;
            while (place > 0 && s_InOrder[place - 1].Order > camera.Order)
            {
                place--;
            }

            s_InOrder.Insert(place, camera);
        }

        foreach (var camera in s_InOrder)
        {
            if (camera.IsActiveAndEnabled)
            {
                camera.Render();
            }
        }
    }

    /// <summary>Draws now, also when the camera is disabled.</summary>
    public void Render()
    {
        if (this == null)
        {
            return;
        }

        try
        {
            BeforeDraw?.Invoke();
            BeforeAnyDraws?.Invoke(this);
            Painter?.Invoke(this);
            AfterDraw?.Invoke();
        }
        catch (Exception exception)
        {
            Logger.Exception(exception);
        }

        Extras.Clear();
        Marks.Clear();
        IsSceneHidden = false;
    }

    /// <summary>Adds a mesh to this camera's next picture alone.</summary>
    public void DrawOnce(Mesh mesh, Material material, Matrix4x4 world, int layer)
    {
        if (Mask.Contains(layer))
        {
            Extras.Add((mesh, material, world));
        }
    }

    /// <summary>Adds a mesh to the next picture that is no part of the scene: it is never replaced or hidden with it.</summary>
    public void MarkOnce(Mesh mesh, Material material, in Matrix4x4 world, Colour tint) => Marks.Add((mesh, material, new DrawInstance(world, tint.ToVector())));

    /// <summary>The next picture shows the marks alone, on black.</summary>
    public void HideSceneOnce() => IsSceneHidden = true;

    protected override void OnEnable() => s_Running.Add(this);

    protected override void OnDisable() => s_Running.Remove(this);
}
