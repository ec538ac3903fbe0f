namespace Zimbler.Economy;

// No timed bundle is on offer while there is no shop.
public sealed partial class StoreDataManager
{
    public void LoadCurrentBundles()
    {
    }
}
