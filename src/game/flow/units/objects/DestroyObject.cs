/*
 * Destroys the given scene object; without one it does nothing, and the path goes on.
 */
namespace Zimbler.Flow.Units;

public sealed class DestroyObject : ActionUnit
{
    public ValueInput<SceneObject?> Object { get; } = new("Object");

    protected override void Act() => Object.Value?.Destroy();
}
