/*
 * Makes the given scene object active. It cannot hide one, and without an object it does nothing.
 */
namespace Zimbler.Flow.Units;

public sealed class ShowObject : ActionUnit
{
    public ValueInput<SceneObject?> Object { get; } = new("Object");

    protected override void Act() => Object.Value?.SetActive(true);
}
