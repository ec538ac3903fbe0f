namespace Zimbler.Level;

/// <summary>A rare find.</summary>
public sealed class PickupModelBlueprint : SpinningPickup
{
    public override void OnPickup()
    {
        Game.Collect(this);
        base.OnPickup();
    }
}
