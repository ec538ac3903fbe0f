namespace Zimbler.Loading;

/// <summary>Marks an object as standing for a template. Nothing in the game uses it.</summary>
public sealed class ProxyTemplate : Component
{
    public SceneObject? template;
}
