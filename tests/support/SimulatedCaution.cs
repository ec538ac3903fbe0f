namespace Tests;

/// <summary>Keeps the simulated player clear of what would hurt him, as far as the platform that he is making for allows.</summary>
public sealed class SimulatedCaution(float eagerness, SimulatedMemory? memory)
{
    private const float Sight = 20f;
    private const float Stride = 0.25f;

    /// <summary>He asks for no more room than this between himself and a danger, and twice as much of one that moves.</summary>
    private const float LeastRoom = 0.7f;

    private readonly Collider[] m_Found = new Collider[64];
    private readonly List<(float X, float HalfWidth, float From, float To)> m_Dangers = [];
    private readonly SimulatedEye m_Eye = new(memory);

    /// <summary>He knows that his aim is not true.</summary>
    private float Room => LeastRoom + (memory?.Limits.AimError ?? 0f) / 2f;

    private static PlayerController Hero => PlayerController.Instance;

    public static bool Hurts(Collider collider) =>
        collider.SceneObject.Tag.StartsWith("Projectile_") || (collider.SceneObject.Tag.StartsWith("Obstacle") && !collider.SceneObject.Tag.StartsWith("ObstaclePlatform"));

    /// <summary>The finger's target that is nearest to the wanted one and safe; or else the least unsafe.</summary>
    public float Dodge(float wanted, Vector3 landing, float halfWidth)
    {
        Look();
        if (Risk(wanted) == 0f)
        {
            return wanted;
        }

        (float Target, float Cost) best = (wanted, float.MaxValue);
        for (float aside = -20f; aside <= 20f; aside += Stride)
        {
            float target = wanted + aside;
            float overEdge = MathF.Max(0f, MathF.Abs(LaneAt(landing.Z, target) - landing.X) - halfWidth + Room);
            float cost = overEdge * 1000f + Risk(target) * 100f + MathF.Abs(aside);
            best = cost < best.Cost ? (target, cost) : best;
        }

        return best.Target;
    }

    private void Look()
    {
        m_Dangers.Clear();
        Vector3 hero = Hero.CurrentPlayerPosition;
        int found = Physics.OverlapBox(hero + Vector3.UnitZ * (Sight / 2f), new Vector3(20f, 6f, Sight / 2f), HeroLayers.Ahead, m_Found);
        foreach (Collider danger in m_Found.AsSpan(0, found))
        {
            // What is as wide as the whole way is to be hopped over.
            if (Hurts(danger) && m_Eye.Knows(danger) && danger.Bounds is { Extents.X: < 5f } box)
            {
                // A mine goes where he goes, so all of its band is to be kept out of.
                if (danger.GetComponentInParent<PlayerTrack>() is { m_RootTransform: { } middle, m_XBounds: var band })
                {
                    m_Dangers.Add((middle.Position.X + band.Lerp(0.5f) + m_Eye.Error.X, (band.Max - band.Min) / 2f + box.Extents.X + Room, box.Min.Z, box.Max.Z));
                    continue;
                }

                Vector3 drift = m_Eye.PlaceAt(danger, box.Centre.Z) - danger.Transform.Position;
                float z = box.Centre.Z + drift.Z;
                float room = Room + MathF.Min(LeastRoom, MathF.Abs(drift.X - m_Eye.Error.X));
                m_Dangers.Add((box.Centre.X + drift.X, box.Extents.X + room, z - box.Extents.Z, z + box.Extents.Z));
            }
        }
    }

    /// <summary>How deep he would get into the dangers, in all.</summary>
    private float Risk(float target)
    {
        float risk = 0f;
        foreach ((float x, float halfWidth, float from, float to) in m_Dangers)
        {
            (float enters, float leaves) = (LaneAt(from, target), LaneAt(to, target));
            float nearest = Maths.Clamp(x, MathF.Min(enters, leaves), MathF.Max(enters, leaves));
            risk += MathF.Max(0f, halfWidth - MathF.Abs(nearest - x));
        }

        return risk;
    }

    private float LaneAt(float z, float target)
    {
        float seconds = MathF.Max(0f, z - Hero.CurrentLanePosition.Z) / Hero.CurrentVelocity;
        return Maths.Lerp(target, Hero.CurrentLane, MathF.Exp(-eagerness * seconds));
    }
}
