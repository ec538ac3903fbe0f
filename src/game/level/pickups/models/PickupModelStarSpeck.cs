namespace Zimbler.Level;

/// <summary>What a runaway bean leaves behind. The chase reads how many the hero has.</summary>
public sealed class PickupModelStarSpeck : LevelPickup
{
    public override void OnPickup()
    {
        PlayerController.Instance.StarSpecks++;
        base.OnPickup();
    }
}
