namespace Zimbler.Hub;

/// <summary>A disc of air behind its planet that faces whichever camera draws, and always looks equally large.</summary>
public sealed class PlanetAtmosphere : Component
{
    /// <summary>How far it is pushed away from the camera.</summary>
    [Authored] private float m_Offset;

    private Vector3 m_OriginalScale;

    protected override void OnCreate() => m_OriginalScale = Transform.LocalScale;

    protected override void OnEnable() => Camera.BeforeAnyDraws += Face;

    protected override void OnDisable() => Camera.BeforeAnyDraws -= Face;

    private void Face(Camera camera)
    {
        Transform.LocalPosition = Vector3.Zero;
        Vector3 sight = Transform.Position - camera.Transform.Position;
        float distance = sight.Length();
        if (distance == 0f)
        {
            Transform.SetPositionAndRotation(camera.Transform.Position, camera.Transform.Rotation);
            return;
        }

        Transform.Position += sight / distance * m_Offset;
        Transform.LookAlong(sight, camera.Transform.Up);
        Transform.LocalScale = m_OriginalScale * (distance + m_Offset) / distance;
    }
}
