namespace Engine;

/// <summary>A solid ball. What lies wholly behind it is not drawn. It shows nothing itself.</summary>
public sealed class Occluder : Component
{
    /// <summary>Grows and shrinks with the object's width.</summary>
    public float Radius = 1;

    internal static LiveList<Occluder> Running { get; } = new();

    /// <summary>False unless an eye surely sees nothing of the box.</summary>
    internal bool Hides(in Bounds box, Vector3 eye)
    {
        var world = Transform.LocalToWorld;
        var toBall = world.Translation - eye;
        var toBox = box.Centre - eye;
        float radius = Radius * world.X.Length(), size = box.Extents.Length(), distance = toBox.Length();
        float tangent = MathF.Sqrt(MathF.Max(0, toBall.LengthSquared() - radius * radius));
        if (tangent == 0 || distance - size < tangent)
        {
            return false;
        }

        float between = MathF.Acos(Math.Clamp(Vector3.Dot(toBall.Normalised(), toBox / distance), -1, 1));
        return between + MathF.Asin(size / distance) < MathF.Atan2(radius, tangent);
    }

    protected override void OnEnable() => Running.Add(this);

    protected override void OnDisable() => Running.Remove(this);
}
