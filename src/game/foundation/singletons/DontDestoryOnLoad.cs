namespace Zimbler.Foundation;

/// <summary>Keeps the root object it sits on alive when its scene is unloaded.</summary>
public sealed class DontDestoryOnLoad : Component
{
    protected override void OnCreate() => SceneObject.MakePersistent();
}
