namespace Zimbler.Presentation;

/// <summary>Shows templates and shapes in the game's light, for whoever is making them.</summary>
public sealed class Showcase
{
    public const string Daylight = "themes/mossbell/lighting/day";

    private const float FramingFieldOfView = 35;
    private const float GameFieldOfView = 70;

    private readonly List<SceneObject> m_Shown = [];
    private readonly StandardShaderSettings? m_Lighting;

    public Showcase(string lighting)
    {
        Find<SceneObject>("scenes/parts/lighting")?.Copy();
        StandardShaderController.Instance.Settings = m_Lighting = Find<StandardShaderSettings>(lighting);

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
        float distance = FramingDistance(Camera, bounds);
        Camera.Transform.Position = bounds.Centre - Camera.Transform.Forward * distance;
        KeepHazeBehind(distance);
        m_Shown.ForEach(LetSwarmsFill);
    }

    /// <summary>Looks at them from this place as the game would.</summary>
    public void LookFrom(Vector3 place)
    {
        (Camera.Transform.Position, Camera.FieldOfView) = (place, GameFieldOfView);
        StandardShaderController.Instance.Settings = m_Lighting;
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

    private static void LetSwarmsFill(SceneObject thing)
    {
        List<ParticleSystem> swarms = [];
        thing.GetComponentsInChildren(swarms);
        swarms.FindAll(swarm => swarm is { Loop: true, PlayOnEnable: true }).ForEach(swarm => swarm.Simulate(swarm.Lifetime.Max, withChildren: false));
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
        float swarm = thing.GetComponentInChildren<ParticleSystem>()?.Radius ?? 0f;
        var bounds = renderers.Count > 0 ? renderers[0].Bounds : new Bounds(thing.Transform.Position, new Vector3(2f + swarm));
        renderers.ForEach(renderer => bounds.Encapsulate(renderer.Bounds));
        return bounds;
    }

    /// <summary>Whatever is so large that it is seen from afar would fade into it.</summary>
    private void KeepHazeBehind(float distance)
    {
        if (m_Lighting != null)
        {
            StandardShaderSettings look = m_Lighting.Copy();
            look.FogStart += distance;
            look.FogEnd += distance;
            StandardShaderController.Instance.Settings = look;
        }
    }

    private static float FramingDistance(Camera camera, Bounds bounds)
    {
        var seen = bounds.Transformed(camera.View).Extents;
        var distances = seen.AsVector2() / camera.HalfSizeAt(1);
        return MathF.Max(distances.X, distances.Y) * 1.05f + seen.Z * 0.6f;
    }
}
