namespace Zimbler.DevTools;

/// <summary>
/// Switches its object on again whenever it is switched off. It does not stand in the way of its destruction.
/// Nothing in the game uses it.
/// </summary>
public sealed class DisableError : Component
{
    protected override void OnDisable()
    {
        if (Authoring.IsPlaying && this != null)
        {
            SceneObject.SetActive(true);
        }
    }
}
