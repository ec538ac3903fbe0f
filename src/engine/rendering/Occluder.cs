namespace Engine;

/// <summary>A solid ball. What lies wholly behind or in it is not drawn. It shows nothing itself.</summary>
public sealed class Occluder : Component
{
    /// <summary>Grows and shrinks with the object's width.</summary>
    public float Radius = 1;

    internal static LiveList<Occluder> Running { get; } = new();

    /// <summary>Whether the ball is in the way, or around, of every corner of the box. Then it is of all between them.</summary>
    internal bool Hides(in Bounds box, Vector3 eye)
    {
        var world = Transform.LocalToWorld;
        var toBall = world.Translation - eye;
        float radius = Radius * world.X.Length();
        if (toBall.Length() <= radius)
        {
            return false;
        }

        for (int corner = 0; corner < 8; corner++)
        {
            var side = new Vector3((corner & 1) * 2 - 1, (corner & 2) - 1, (corner >> 2) * 2 - 1);
            var sight = box.Centre + box.Extents * side - eye;
            float nearest = Maths.Clamp(Vector3.Dot(toBall, sight) / sight.LengthSquared(), 0, 1);
            if (Vector3.Distance(toBall, sight * nearest) > radius)
            {
                return false;
            }
        }

        return true;
    }

    protected override void OnEnable() => Running.Add(this);

    protected override void OnDisable() => Running.Remove(this);
}
