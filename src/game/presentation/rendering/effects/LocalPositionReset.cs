namespace Zimbler.Presentation;

/// <summary>Puts its object back in every frame, whatever has moved it.</summary>
public sealed class LocalPositionReset : Component
{
    [Authored] private Vector3 m_TargetLocalPosition;

    protected override void OnFrame()
    {
        if (Transform.LocalPosition != m_TargetLocalPosition)
        {
            Transform.LocalPosition = m_TargetLocalPosition;
        }
    }
}
