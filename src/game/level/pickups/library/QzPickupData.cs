namespace Zimbler.Level;

/// <summary>The manager's entry for one kind of pickup.</summary>
public sealed class QzPickupData
{
    public QzPickupDefinition DataReference = null!;

    /// <summary>The middle of the box in which the kind is collected.</summary>
    public Transform? CollectionOrigin;

    /// <summary>One instance, which all pickups of the kind share.</summary>
    public ParticleSystem? PickupEffect { get; set; }

    public ParticleSystem? PickupLoopingEffect { get; set; }

    internal QzActivePickup? Effect { get; set; }
}
