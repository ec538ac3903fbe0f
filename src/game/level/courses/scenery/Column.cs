namespace Zimbler.Level;

/// <summary>An upright cylinder: a rough measure of the room that something takes, whichever way it is turned.</summary>
internal readonly record struct Column(Vector3 Centre, float Radius, float HalfHeight)
{
    public static Column Around(Bounds box) => new(box.Centre, MathF.Max(box.Extents.X, box.Extents.Z), box.Extents.Y);

    public Column Transformed(in Matrix4x4 pose) => new(
        Vector3.Transform(Centre, pose),
        Radius * MathF.Max(pose.X.Length(), pose.Z.Length()),
        HalfHeight * pose.Y.Length());

    public bool Touches(Column other) => MathF.Abs(Centre.Y - other.Centre.Y) < HalfHeight + other.HalfHeight
        && (Centre - other.Centre).WithY(0).Length() < Radius + other.Radius;
}
