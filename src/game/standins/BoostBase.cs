namespace Zimbler.StandIns;

/// <summary>Stands in for a boost: it is never switched on.</summary>
public abstract class BoostBase
{
    public bool BoostActive => false;

    public BoostID BoostID { get; init; } = null!;

    public string BoostName => LocalisationManager.Instance.GetLocalisation($"Boost_{BoostID.ID}");

    public void IncreaseBoostQuantity(int count) => GameProgress.Instance.GetBoostUserData(BoostID.ID).Quantity += count;
}
