namespace Zimbler.Foundation;

/// <summary>The rotation in a matrix. Nothing in the game uses it.</summary>
public static class Matrix44_GetRotation
{
    public const float ErrorThreshold = 1e-5f;

    /// <summary>Not normalised; the matrix must not scale.</summary>
    public static Quaternion GetRotation(this Matrix4x4 matrix) => Quaternion.CreateFromRotationMatrix(matrix);

    /// <summary>How far two rotations are apart: the largest component by which the turn from a to b differs from none.</summary>
    public static float MaxDiff(Quaternion a, Quaternion b)
    {
        Vector4 difference = Vector4.Abs(((Quaternion.Inverse(a) * b) - Quaternion.Identity).AsVector4());
        return Math.Max(Math.Max(difference.X, difference.Y), Math.Max(difference.Z, difference.W));
    }
}
