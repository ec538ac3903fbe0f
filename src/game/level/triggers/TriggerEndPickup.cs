namespace Zimbler.Level;

/// <summary>A volume that ends the timed effect of one kind of pickup.</summary>
public sealed class TriggerEndPickup : Component, ValidationUtility.IValidatable
{
    public QzPickupDefinition? m_PickupType;

    public void RunValidation()
    {
        if (SceneObject.Layer != HeroLayers.Triggers)
        {
            throw new ValidationException("Expected layer to be Trigger layer", SceneObject);
        }
    }

    [Callable]
    private void OnTriggerEntered()
    {
        if (m_PickupType != null)
        {
            QzPickupManager.Current?.GetActivePickup(m_PickupType.GetType())?.End();
        }
    }
}
