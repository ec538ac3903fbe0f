namespace Zimbler.Foundation;

/// <summary>Rotations as seen in a mirror. Nothing in the game uses it.</summary>
public static class QuaternionExtenstions
{
    public static Quaternion MirrorXYPlane(this Quaternion q) => new(q.X, q.Y, -q.Z, -q.W);

    public static Quaternion MirrorYZPlane(this Quaternion q) => new(-q.X, q.Y, q.Z, -q.W);

    public static Quaternion MirrorXZPlane(this Quaternion q) => new(q.X, -q.Y, q.Z, -q.W);
}
