namespace Zimbler.Loading;

/// <summary>Marks an object as standing for a template.</summary>
public sealed class ProxyTemplate : Component
{
    public SceneObject? template;
}
