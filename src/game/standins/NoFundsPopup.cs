namespace Zimbler.StandIns;

public sealed class NoFundsPopup : PlainPopup
{
    /// <summary>The callback runs once, when the popup closes.</summary>
    public void InitialSetup(CostItem lacking, Action? callback) =>
        Say($"{lacking.GetName}: {lacking.GetPlayersCurrentAmount()} / {lacking.GetAmount}", callback);
}
