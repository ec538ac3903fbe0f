namespace Zimbler.Player;

/// <summary>Where a camera stands, where it looks and how wide; or the difference between two of those.</summary>
public readonly record struct CameraPose(Vector3 Position, Quaternion Rotation, float FieldOfView)
{
    public static CameraPose None => new(Vector3.Zero, Quaternion.Identity, 0f);

    public CameraPose Minus(CameraPose other) =>
        new(Position - other.Position, Quaternion.Conjugate(other.Rotation) * Rotation, FieldOfView - other.FieldOfView);

    public CameraPose Plus(CameraPose difference) =>
        new(Position + difference.Position, Rotation * difference.Rotation, FieldOfView + difference.FieldOfView);
}
