namespace Engine;

/// <summary>Rotations in a left-handed world. As everywhere in System.Numerics, <c>a * b</c> turns by b first.</summary>
public static class Rotations
{
    public static Vector3 Rotate(this Quaternion rotation, Vector3 vector) => Vector3.Transform(vector, rotation);

    /// <summary>Length 1; a rotation of length 0 becomes no rotation.</summary>
    public static Quaternion Normalised(this Quaternion rotation) =>
        rotation.LengthSquared() > 1e-12f ? Quaternion.Normalize(rotation) : Quaternion.Identity;

    /// <summary>
    /// Turns about z, then x, then y, in degrees. The runtime has the same, but with a vector's sine, which it compiles for 5 ms
    /// in the middle of a frame once the game has used it often.
    /// </summary>
    public static Quaternion Euler(float x, float y, float z)
    {
        var (sinX, cosX) = HalfAngle(x);
        var (sinY, cosY) = HalfAngle(y);
        var (sinZ, cosZ) = HalfAngle(z);
        return new Quaternion(
            cosY * sinX * cosZ + sinY * cosX * sinZ,
            sinY * cosX * cosZ - cosY * sinX * sinZ,
            cosY * cosX * sinZ - sinY * sinX * cosZ,
            cosY * cosX * cosZ + sinY * sinX * sinZ);

        static (float Sin, float Cos) HalfAngle(float degrees) => MathF.SinCos(degrees * Maths.Deg2Rad / 2);
    }

    public static Quaternion Euler(Vector3 degrees) => Euler(degrees.X, degrees.Y, degrees.Z);

    /// <summary>The angles of <see cref="Euler(Vector3)"/>, each in [0, 360).</summary>
    public static Vector3 ToEuler(this Quaternion rotation)
    {
        var axes = Matrix4x4.CreateFromQuaternion(rotation.Normalised());
        float level = MathF.Sqrt(axes.M31 * axes.M31 + axes.M33 * axes.M33);
        float x = MathF.Atan2(-axes.M32, level);

        // Looking straight up or down, y and z turn about the same line: y takes all of it.
        (float y, float z) = level > 1e-4f
            ? (MathF.Atan2(axes.M31, axes.M33), MathF.Atan2(axes.M12, axes.M22))
            : (MathF.Atan2(-axes.M13, axes.M11), 0f);
        return new Vector3(ToDegrees(x), ToDegrees(y), ToDegrees(z));

        static float ToDegrees(float radians) => MathF.Abs(radians) < 1e-6f ? 0f : Maths.Repeat(radians * Maths.Rad2Deg, 360f);
    }

    public static Quaternion AngleAxis(float degrees, Vector3 axis) =>
        Quaternion.CreateFromAxisAngle(axis.Normalised(), degrees * Maths.Deg2Rad).Normalised();

    public static Quaternion Look(Vector3 direction) => Look(direction, Vector3.UnitY);

    /// <summary>Forward along the direction, the top as near to up as that allows. No direction gives no rotation.</summary>
    public static Quaternion Look(Vector3 direction, Vector3 up)
    {
        Vector3 z = direction.Normalised();
        Vector3 x = Vector3.Cross(up, z).Normalised();
        if (x == Vector3.Zero)
        {
            return FromTo(Vector3.UnitZ, z);
        }

        Vector3 y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
    }

    /// <summary>The shortest turn that takes one direction to another.</summary>
    public static Quaternion FromTo(Vector3 from, Vector3 to)
    {
        (from, to) = (from.Normalised(), to.Normalised());
        float cosine = Vector3.Dot(from, to);
        return cosine < -0.999999f
            ? AngleAxis(180f, from.AnyPerpendicular())
            : new Quaternion(Vector3.Cross(from, to), 1f + cosine).Normalised();
    }

    /// <summary>The angle between two rotations, 0 to 180 degrees.</summary>
    public static float Angle(Quaternion a, Quaternion b)
    {
        Quaternion turn = Quaternion.Conjugate(a) * b;
        return 2f * MathF.Atan2(new Vector3(turn.X, turn.Y, turn.Z).Length(), MathF.Abs(turn.W)) * Maths.Rad2Deg;
    }

    public static Quaternion Lerp(Quaternion from, Quaternion to, float t) => Quaternion.Lerp(from, to, Maths.Clamp01(t));

    public static Quaternion Slerp(Quaternion from, Quaternion to, float t) => SlerpUnclamped(from, to, Maths.Clamp01(t));

    public static Quaternion SlerpUnclamped(Quaternion from, Quaternion to, float t) => Quaternion.Slerp(from, to, t).Normalised();
}
