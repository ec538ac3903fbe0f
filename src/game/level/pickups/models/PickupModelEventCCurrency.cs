namespace Zimbler.Level;

/// <summary>A drop of King Wibbles' jelly.</summary>
public sealed class PickupModelEventCCurrency : LevelPickup
{
    public override void OnPickup()
    {
        Game.Collect(this);
        base.OnPickup();
    }
}
