namespace Zimbler.StandIns;

/// <summary>The base of components that move a platform. No level has one yet.</summary>
public abstract class PlatformMovmentBase : Component
{
    /// <summary>Called whenever the mover's row is switched on again.</summary>
    public abstract void Init();
}
