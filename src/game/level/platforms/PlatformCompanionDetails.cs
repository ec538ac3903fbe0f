namespace Zimbler.Level;

/// <summary>An object that stands beside a platform.</summary>
public sealed class PlatformCompanionDetails
{
    public string m_ReferencedTypeName = "";
    public Vector3 m_PositionOffset;
    public Vector3 m_RotationOffset;

    public string ReferencedTypeName => m_ReferencedTypeName;

    public Vector3 PositionOffset => m_PositionOffset;

    public Vector3 RotationOffset => m_RotationOffset;

    public SceneObject CreateObject(Transform parent)
    {
        SceneObject companion = LevelHelpers.CreateObjectReference(m_ReferencedTypeName, m_ReferencedTypeName, parent);
        companion.Transform.LocalPosition = m_PositionOffset;
        companion.Transform.LocalRotation = Rotations.Euler(m_RotationOffset);

        // A placeholder made in code is never prepared, and would stay empty.
        companion.GetComponent<ObjectReference>()!.CreateReferencedObject();
        return companion;
    }
}
