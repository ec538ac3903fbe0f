namespace Zimbler.Economy;

/// <summary>Flies a shown reward along its own axes.</summary>
public sealed class RewardDisplayMovement : Component
{
    /// <summary>Units a second.</summary>
    [Authored] private Vector3 m_Movement;

    protected override void OnFrame() => Transform.Position += Transform.Rotation.Rotate(m_Movement * Time.DeltaTime);
}
