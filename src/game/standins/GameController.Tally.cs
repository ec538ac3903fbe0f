namespace Zimbler.Lifecycle;

// Stands in for the tally of what is collected in a level: there is nothing to collect.
public sealed partial class GameController
{
    public int CoinsCollected => 0;

    public int CoinSetsCollected => 0;

    public int ZimbleBeansCollected => 0;

    public long SecretRoutesRaw => 0;

    public void DashGainCoin(int coins)
    {
    }

    public void HUDShowEventToast(EventBase liveEvent, int toastIndex)
    {
    }

    public void ResetItemsCollected()
    {
    }

    public void LevelCheckPointReset()
    {
    }

    public void HudSetSecrets()
    {
    }

    public void HideLevelHUDCollectables()
    {
    }

    private void CreateCollectableStores()
    {
    }

    private void BankCollectables()
    {
    }

    private void ResetCollectablesToLevelStart()
    {
    }
}
