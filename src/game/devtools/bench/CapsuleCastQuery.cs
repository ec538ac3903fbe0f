/*
 * Runs a capsule cast through the static methods of PhysicsDebugger and stores its inputs, times
 * and hits, from which DrawGizmo later redraws it. Cast and CastAll both go through Record, which
 * overwrites the whole earlier record, so a component holds one cast at a time.
 */
namespace Zimbler.DevTools;

/// <summary>One capsule cast, kept so that it can be looked at: blue to green when it missed, red when it hit.</summary>
public sealed class CapsuleCastQuery : Component, IGizmo
{
    private const int MostSteps = 200;

    public float fixedTime;
    public float realTime;
    public int frame;
    public Vector3 point1;
    public Vector3 point2;
    public float radius;
    public Vector3 direction;
    public float distance;
    public LayerMask layerMask;
    public bool hit;
    public Colour startColor = new(0f, 0f, 1f);
    public Colour endColor = GuiColours.Green;

    public CastHit[] hitList { get; private set; } = [];

    /// <summary>
    /// Records the nearest hit alone, so hitList ends up with one entry or none.
    /// </summary>
    public bool Cast(out CastHit nearest, LayerMask layers, Vector3 from1, Vector3 from2, float thickness, Vector3 way, float length)
    {
        bool met = PhysicsDebugger.CapsuleCast(out nearest, layers, from1, from2, thickness, way, length);
        Record(met ? [nearest] : [], layers, from1, from2, thickness, way, length);
        return met;
    }

    public CastHit[] CastAll(LayerMask layers, Vector3 from1, Vector3 from2, float thickness, Vector3 way, float length)
    {
        Record(PhysicsDebugger.CapsuleCastAll(layers, from1, from2, thickness, way, length), layers, from1, from2, thickness, way, length);
        return hitList;
    }

    public void DrawGizmo(in GizmoPen pen)
    {
        (Colour start, Colour end) = hit ? (new Colour(0.3f, 0f, 0f), GuiColours.Red) : (startColor, endColor);
        // As long as distance only if direction has length one.
        Vector3 sweep = direction * distance;
        // About one segment for each radius of length: a distance of 5 with a radius of 0.5 gives
        // 10. At least one is needed, because the loop divides by steps.
        int steps = Maths.Clamp(Maths.RoundToInt(distance / radius), 1, MostSteps);
        PhysicsDebugger.DrawCapsuleGizmo(pen, point1, point2, radius, start);
        for (int i = 0; i < steps; i++)
        {
            // With 10 steps the blend runs from 0.1 to 1, so the last segment has the full end
            // colour.
            Colour colour = Colour.Lerp(start, end, (i + 1f) / steps);
            pen.Line(point1 + sweep * i / steps, point1 + sweep * (i + 1) / steps, colour);
            pen.Line(point2 + sweep * i / steps, point2 + sweep * (i + 1) / steps, colour);
        }

        PhysicsDebugger.DrawCapsuleGizmo(pen, point1 + sweep, point2 + sweep, radius, end);
        foreach (CastHit met in hitList)
        {
            pen.Line(met.Point, met.Point + met.Normal * 3f, GuiColours.Red);
            pen.Sphere(met.Point, radius / 2f, GuiColours.Red);
        }
    }

    /// <summary>
    /// Sets fixedTime to game time cut down to a whole FixedStep: 0.05 seconds becomes 0.04. The
    /// array of hits is kept as it is, not copied.
    /// </summary>
    private void Record(CastHit[] hits, LayerMask layers, Vector3 from1, Vector3 from2, float thickness, Vector3 way, float length)
    {
        (fixedTime, realTime, frame) = (Time.Now - Time.Now % Time.FixedStep, Time.RealSeconds, Time.Frame);
        point1 = from1;
        point2 = from2;
        radius = thickness;
        direction = way;
        distance = length;
        layerMask = layers;
        (hit, hitList) = (hits.Length > 0, hits);
    }
}
