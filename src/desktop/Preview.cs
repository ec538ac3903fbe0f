using Zimbler.Presentation;

namespace Desktop;

/// <summary>Shows one template, shape or scene in the game's light, for whoever is making it.</summary>
internal static class Preview
{
    private const float FramingFieldOfView = 35;
    private const float GameFieldOfView = 70;

    public static void Start(Options options)
    {
        Find<SceneObject>("scenes/parts/lighting")?.Copy();
        StandardShaderController.Instance.Settings = Find<StandardShaderSettings>(options.Lighting);

        // The lighting renews its particles when it starts.
        World.Post(ZoneParticlesController.Instance.Play);

        var camera = new SceneObject("Preview Camera") { Tag = "MainCamera" }.AddComponent<Camera>();
        camera.SceneObject.AddComponent<QzFog>();
        camera.FieldOfView = options.From != null ? GameFieldOfView : FramingFieldOfView;
        var turn = options.Turn ?? new Vector2(options.From != null ? 35 : 22, 0);
        camera.Transform.Rotation = Rotations.Euler(new Vector3(turn, 0));
        if (options.Preview == null)
        {
            Scenes.Load(options.Scene ?? Zimbler.ZimblerGame.FirstScene);
        }

        var bounds = LineUp(options.Preview?.Split(',') ?? []);
        camera.Transform.Position = options.From ?? bounds.Centre - camera.Transform.Forward * FramingDistance(camera, bounds);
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
    private static Bounds LineUp(string[] paths)
    {
        Bounds? all = null;
        foreach (var thing in paths.Select(Make))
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

    private static SceneObject Make(string path)
    {
        if (Content.Load<SceneObject>(path) is { } template)
        {
            return template.Copy();
        }

        var thing = new SceneObject(path);
        thing.AddComponent<Renderer>().Mesh = Find<Mesh>(path);
        return thing;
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
