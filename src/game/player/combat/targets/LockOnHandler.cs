namespace Zimbler.Player;

/// <summary>The point of a target that the marker closes on and shots fly to. It sits on a collider on layer LockOn.</summary>
public sealed class LockOnHandler : Component
{
    [Authored] private TargetHandler? m_TargetHandler;

    public TargetHandler? Target => m_TargetHandler;

    public bool CanBeTargeted => m_TargetHandler != null && m_TargetHandler.CanBeTargeted;

    protected override void OnCreate()
    {
        if (m_TargetHandler == null)
        {
            Logger.Error("Lockon handler with no TargetHandler set up - need to set serialized field in inspector", this);
            return;
        }

        m_TargetHandler.LinkToLockOnHandler(this);
    }
}
