namespace Tests;

/// <summary>All the code that a new kind of pickup takes.</summary>
public sealed class PickupFeather : QzPickupDefinition
{
    public static PlayerController? Wearer { get; set; }

    public override void OnPickup(bool playEffect) => Wearer = PlayerController.Instance;

    public override void OnEffectEnd() => Wearer = null;
}
