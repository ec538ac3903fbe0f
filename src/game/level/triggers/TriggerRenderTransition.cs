namespace Zimbler.Level;

/// <summary>A volume that notes in the console that the hero has reached a change of scenery.</summary>
public sealed class TriggerRenderTransition : Component, ValidationUtility.IValidatable
{
    public bool changeMusic = true;

    public void RunValidation()
    {
        if (SceneObject.Layer != HeroLayers.Triggers)
        {
            throw new ValidationException("Expected RenderTransition object to be on Triggers layer to work", SceneObject);
        }
    }

    [Callable]
    private void OnTriggerEntered() => Arbiscope.Log("[Track] Render Transition Collider Hit");
}
