namespace Zimbler.StandIns;

/// <summary>Stands in for the summary's step that counts the coins.</summary>
public sealed class CollectableSummaryState
{
    public int Coins { get; private set; }

    public void SetupCoins(int coins) => Coins = coins;
}
