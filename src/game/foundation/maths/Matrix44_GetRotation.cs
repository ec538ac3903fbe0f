namespace Zimbler.Foundation;

/// <summary>The rotation in a matrix.</summary>
public static class Matrix44_GetRotation
{
    public const float ErrorThreshold = 1e-5f;

    /// <summary>Not normalised; the matrix must not scale.</summary>
    public static Quaternion GetRotation(this Matrix4x4 matrix) => Quaternion.CreateFromRotationMatrix(matrix);
}
