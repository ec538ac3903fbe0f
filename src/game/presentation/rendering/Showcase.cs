namespace Zimbler.Presentation;

/// <summary>Shows templates and shapes in the game's light, for whoever is making them.</summary>
public sealed class Showcase
{
    public const string Daylight = "themes/mossbell/lighting/day";

    private const float FramingFieldOfView = 35;

    private readonly List<SceneObject> m_Shown = [];

    public Showcase(string lighting)
    {
        Find<SceneObject>("scenes/parts/lighting")?.Copy();
        StandardShaderController.Instance.Settings = Find<StandardShaderSettings>(lighting);

        // The lighting renews its particles when it starts.
        World.Post(ZoneParticlesController.Instance.Play);

        Camera = Find<SceneObject>("effects/camera")!.Copy().GetComponent<Camera>()!;
        Camera.SceneObject.Tag = "MainCamera";
        Camera.FieldOfView = FramingFieldOfView;
    }

    public Camera Camera { get; }

    /// <summary>A copy of the template at this path, or an object that shows the shape.</summary>
    public static SceneObject Make(string path)
    {
        if (Content.Load<SceneObject>(path) is { } template)
        {
            return template.Copy();
        }

        var thing = new SceneObject(path);
        thing.AddComponent<Renderer>().Mesh = Find<Mesh>(path);
        return thing;
    }

    /// <summary>Frames these things in place of the last ones. The camera looks along a pitch and a yaw, in degrees.</summary>
    public void Show(IEnumerable<SceneObject> things, Vector2? turn = null)
    {
        m_Shown.ForEach(thing => thing.Destroy());
        m_Shown.Clear();
        m_Shown.AddRange(things);
        Camera.Transform.Rotation = Rotations.Euler(new Vector3(turn ?? new Vector2(22, 0), 0));
        var bounds = LineUp(m_Shown);
        Camera.Transform.Position = bounds.Centre - Camera.Transform.Forward * FramingDistance(Camera, bounds);
    }

    private static T? Find<T>(string path)
        where T : EngineObject
    {
        var found = Content.Load<T>(path);
        if (found == null)
        {
            Logger.Error($"[Preview] There is no '{path}' in the content.");
        }

        return found;
    }

    /// <summary>Places the things side by side along x, the first at the origin, and answers the box around them.</summary>
    private static Bounds LineUp(List<SceneObject> things)
    {
        Bounds? all = null;
        foreach (var thing in things)
        {
            if (all is { } before)
            {
                thing.Transform.Position += Vector3.UnitX * (before.Max.X - BoundsOf(thing).Min.X + 0.5f);
            }

            var grown = BoundsOf(thing);
            grown.Encapsulate(all ?? grown);
            all = grown;
        }

        return all ?? default;
    }

    private static Bounds BoundsOf(SceneObject thing)
    {
        List<Renderer> renderers = [];
        thing.GetComponentsInChildren(renderers);
        var bounds = renderers.Count > 0 ? renderers[0].Bounds : new Bounds(thing.Transform.Position, new Vector3(2));
        renderers.ForEach(renderer => bounds.Encapsulate(renderer.Bounds));
        return bounds;
    }

    private static float FramingDistance(Camera camera, Bounds bounds)
    {
        var seen = bounds.Transformed(camera.View).Extents;
        var distances = seen.AsVector2() / camera.HalfSizeAt(1);
        return MathF.Max(distances.X, distances.Y) * 1.05f + seen.Z * 0.6f;
    }
}
