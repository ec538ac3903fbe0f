namespace Engine;

/// <summary>What <see cref="System.Numerics"/> lacks for everyday work with vectors.</summary>
public static class Vectors
{
    /// <summary>Length 1, or zero for a vector too short to have a direction.</summary>
    public static Vector3 Normalised(this Vector3 vector) => vector.Length() is var length and > 1e-6f ? vector / length : default;

    public static Vector2 Normalised(this Vector2 vector) => vector.Length() is var length and > 1e-6f ? vector / length : default;

    public static Vector3 WithX(this Vector3 vector, float x) => new(x, vector.Y, vector.Z);

    public static Vector3 WithY(this Vector3 vector, float y) => new(vector.X, y, vector.Z);

    public static Vector3 WithZ(this Vector3 vector, float z) => new(vector.X, vector.Y, z);

    /// <summary>The angle between two directions, 0 to 180 degrees.</summary>
    public static float Angle(Vector3 a, Vector3 b) => MathF.Atan2(Vector3.Cross(a, b).Length(), Vector3.Dot(a, b)) * Maths.Rad2Deg;

    /// <summary>Some direction at a right angle to the given one.</summary>
    public static Vector3 AnyPerpendicular(this Vector3 direction) =>
        Vector3.Cross(MathF.Abs(direction.Normalised().Y) < 0.99f ? Vector3.UnitY : Vector3.UnitZ, direction).Normalised();
}
