namespace Zimbler.Lifecycle;

// What the developer console can do to the game. Without a console, registering does nothing.
public sealed partial class GameController
{
    private const int NewEntry = -1;

    public bool UseSuperMagnet { get; private set; }

    public bool VisualiseInput { get; private set; }

    private static void AddCheat(string label, Action cheat) => Arbiscope.AddFunction(NewEntry, label, cheat);

    private void RegisterCheats()
    {
        Logger.Warning("Cheats Active");
        Arbiscope.ApplicationData(2, "Cheats Active");

        AddCheat("Zero Coins & Gems", () => Wallet.CurrencyCoins = Wallet.CurrencyGems = 0);
        AddCheat("Add 3000 Coins", () => AddCurrency(coins: 3000));
        AddCheat("Add 30,000 Coins", () => AddCurrency(coins: 30000));
        AddCheat("Add 500 Blue Coins", () => AddCurrency(blueCoins: 500));
        AddCheat("Add 5000 Blue Coins", () => AddCurrency(blueCoins: 5000));
        AddCheat("Unlock All Outfits", () => CharacterManager.Instance.UnlockAllCharacters());
        AddCheat("Unlock All Costumes", () => CharacterManager.Instance.UnlockAllCostumes());
        AddCheat("Give Outfit XP", () => CharacterManager.Instance.CompleteCurrentOutfitLevel());
        AddCheat("Use English", () => LocalisationManager.Instance.LoadLocalisation("en"));
        AddCheat("Use Brazilian Portuguese", () => LocalisationManager.Instance.LoadLocalisation("pt_br"));
        AddCheat("Add Replicator Tokens", () =>
        {
            foreach (string replicator in (string[])["Silver", "Gold", "Prism"])
            {
                GameProgress.Instance.GetReplicatorUserData(replicator).Tokens++;
            }
        });
        Arbiscope.AddToggle(NewEntry, "Super Magnet", UseSuperMagnet, on => UseSuperMagnet = on);
        Arbiscope.AddToggle(NewEntry, "Show Touch Input", VisualiseInput, on => VisualiseInput = on);
    }

    private void AddCurrency(int coins = 0, int blueCoins = 0)
    {
        Wallet.CurrencyCoins += coins;
        Wallet.CurrencyGems += blueCoins;
        UpdateCurrencyUI();
    }
}
