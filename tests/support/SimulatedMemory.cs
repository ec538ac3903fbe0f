namespace Tests;

/// <summary>
/// What a player with limits knows of the floors and dangers ahead: how they were in the camera's view a moment ago.
/// Nothing hides a thing from him but the window's edge.
/// </summary>
public sealed class SimulatedMemory(SimulatedLimits limits, int seed)
{
    private const float Sight = 4 * RowData.Depth;
    private const float SecondsBetweenGlances = 0.03f;

    private readonly Random m_Chance = new(seed);
    private readonly Collider[] m_Found = new Collider[256];
    private readonly Dictionary<Collider, Trail> m_Trails = [];
    private float m_LastGlance;

    public SimulatedLimits Limits => limits;

    /// <summary>How far to the right of its true place he takes everything to be.</summary>
    public float Error { get; private set; }

    public static bool IsInView(Camera camera, Bounds box)
    {
        Vector3 left = camera.WorldToViewport(box.Max with { X = box.Min.X });
        Vector3 right = camera.WorldToViewport(box.Max with { Y = box.Min.Y });
        return left is { Z: > 0f, X: < 1f, Y: > 0f } && right is { X: > 0f, Y: < 1f };
    }

    public void MisjudgeAnew() => Error = (m_Chance.NextSingle() * 2f - 1f) * limits.AimError;

    /// <summary>Nothing, if it has not been in view for long enough.</summary>
    public Sighting? Recall(Collider thing) => m_Trails.GetValueOrDefault(thing)?.Known;

    public void Watch()
    {
        float now = Time.UnscaledNow;
        if (now - m_LastGlance >= SecondsBetweenGlances)
        {
            m_LastGlance = now;
            Glance(now);
        }

        foreach ((Collider thing, Trail trail) in m_Trails)
        {
            while (trail.Fresh.TryPeek(out Sighting oldest) && now - oldest.Time >= limits.Reaction)
            {
                trail.Known = trail.Fresh.Dequeue();
            }

            if (now - trail.LastThere > limits.Reaction)
            {
                m_Trails.Remove(thing);
            }
        }
    }

    private void Glance(float now)
    {
        Vector3 hero = PlayerController.Instance.CurrentPlayerPosition;
        Camera camera = CameraController.Instance.MainCamera;
        foreach (LayerMask layers in (ReadOnlySpan<LayerMask>)[LayerMask.Of(HeroLayers.Platforms), HeroLayers.Ahead])
        {
            int found = Physics.OverlapBox(hero + Vector3.UnitZ * (Sight / 2f), new Vector3(50f, 60f, Sight / 2f), layers, m_Found);
            foreach (Collider thing in m_Found.AsSpan(0, found))
            {
                Trail trail = m_Trails.GetValueOrDefault(thing) ?? (m_Trails[thing] = new Trail());
                trail.LastThere = now;
                if (IsInView(camera, thing.Bounds))
                {
                    Vector3 place = thing.Transform.Position;
                    Vector3 drift = trail.Latest is { } before && hero.Z > before.HeroZ ? (place - before.Place) / (hero.Z - before.HeroZ) : Vector3.Zero;
                    trail.Latest = new Sighting(now, hero.Z, place, drift, SimulatedEye.IsSafeNow(thing));
                    trail.Fresh.Enqueue(trail.Latest.Value);
                }
            }
        }
    }

    /// <param name="Drift">How far it moved for each unit that the hero ran.</param>
    public readonly record struct Sighting(float Time, float HeroZ, Vector3 Place, Vector3 Drift, bool IsSafe);

    private sealed class Trail
    {
        /// <summary>Seen, but not taken in yet.</summary>
        public Queue<Sighting> Fresh { get; } = [];

        public Sighting? Latest { get; set; }

        public Sighting? Known { get; set; }

        public float LastThere { get; set; }
    }
}
