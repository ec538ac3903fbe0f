namespace Zimbler.Level;

/// <summary>Something that the hero can collect, once it has registered with the <see cref="QzPickupManager"/>.</summary>
public class QzPickupModel : Component
{
    public QzPickupDefinition ModelType = null!;

    public bool PickedUp { get; private set; }

    public virtual bool CanPickup => true;

    public virtual void OnPickup() => PickedUp = true;

    /// <summary>In every frame in which it is registered and not collected.</summary>
    public virtual void OnPickupUpdate()
    {
    }

    protected override void OnEnable() => PickedUp = false;
}
