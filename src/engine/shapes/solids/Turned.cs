namespace Engine;

/// <summary>A solid that is a profile turned about the y axis.</summary>
public abstract class Turned : Primitive
{
    public int Sides = 12;

    /// <summary>Colours that take turns from side to side, like the panels of a parasol.</summary>
    public Colour[] Panels = [];

    /// <summary>Whether its sides differ from each other, so that none can be spared.</summary>
    private protected virtual bool HasPattern => Panels.Length > 0;

    /// <summary>Distances from the axis and heights, from the bottom round the outside to the top.</summary>
    private protected List<Corner[]> Revolve(IReadOnlyList<Vector2> profile) => Revolve(profile.Count, (row, _) => profile[row]);

    private protected List<Corner[]> Revolve(
        int rows, Func<int, float, Vector2> profileAtAngle, Func<int, Colour?>? rowColour = null)
    {
        int sides = HasPattern ? Math.Max(3, Sides) : Drawn(Sides);
        return Faces.Skin(
            rows,
            sides,
            (row, side) =>
            {
                float angle = MathF.Tau * side / sides;
                var point = profileAtAngle(row, angle);
                return new Vector3(point.X * MathF.Sin(angle), point.Y, point.X * MathF.Cos(angle));
            },
            (row, side) => Panels.Length > 0 ? Panels[side % Panels.Length] : rowColour?.Invoke(row));
    }

    /// <summary>Points of a circle; 0 degrees looks away from the axis, 90 up.</summary>
    private protected static IEnumerable<Vector2> Arc(Vector2 centre, float radius, float fromDegrees, float toDegrees, int steps) =>
        Enumerable.Range(0, steps + 1)
            .Select(step => Maths.Lerp(fromDegrees, toDegrees, (float)step / steps) * Maths.Deg2Rad)
            .Select(angle => centre + radius * new Vector2(MathF.Cos(angle), MathF.Sin(angle)));
}
