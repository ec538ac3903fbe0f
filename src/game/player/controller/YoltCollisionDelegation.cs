namespace Zimbler.Player;

/// <summary>Marks an object whose collisions belong to the runner. Nothing in the game uses it.</summary>
public sealed class YoltCollisionDelegation : Component
{
    public SceneObject? m_SceneObject;

    protected override void OnStart() => m_SceneObject = SceneObject;
}
