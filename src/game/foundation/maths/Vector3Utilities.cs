namespace Zimbler.Foundation;

/// <summary>Angles with a direction. Nothing in the game uses it.</summary>
public static class Vector3Utilities
{
    /// <summary>The degrees from a to b, negative when that is against the turn about the normal.</summary>
    public static float SignedAngle(Vector3 a, Vector3 b, Vector3 normal) =>
        Vector3.Dot(normal, Vector3.Cross(a, b)) < 0f ? -Vectors.Angle(a, b) : Vectors.Angle(a, b);
}
