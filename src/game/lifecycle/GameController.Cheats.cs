namespace Zimbler.Lifecycle;

// What the developer console can do to the game. Without a console, registering does nothing.
public sealed partial class GameController
{
    private const float ResetFadeSeconds = 0.5f;

    public bool UseSuperMagnet { get; private set; }

    public bool VisualiseInput { get; private set; }

    /// <summary>For this run only: the saved settings stay as they are.</summary>
    public static void ToggleLanguage(LanguageEnum language) => LocalisationManager.Instance.LoadLocalisation(language.ToString());

    private static void AddCheat(string label, Action cheat) => Arbiscope.AddFunction(Arbiscope.NewID, label, cheat);

    /// <summary>A cheat that does nothing while the one that it works on is not there.</summary>
    private static void AddCheat<T>(string label, Func<T?> find, Action<T> cheat)
        where T : Component => AddCheat(label, () =>
        {
            if (find() is { } target && target != null)
            {
                cheat(target);
            }
        });

    private static void AskToResetAllData()
    {
        if (UIManager.Instance != null && ShipHubController.Instance != null)
        {
            UIManager.Instance.Push<AreYouSurePopup>()?.InitialSetup("Reset All Data?", ResetAllData, null);
        }
    }

    private static void ResetAllData()
    {
        KestraneSaveFile.Instance.Delete();
        Preferences.DeleteAll();
        Preferences.Save();
        UIManager.Instance.Push<TextAlertPopup>()?.InitialSetup("Data Reset!", () =>
        {
            UIManager.Instance.FadeColour = Colour.Black;
            UIManager.Instance.FadeIn(ResetFadeSeconds, BootAnew);
        });

        static void BootAnew()
        {
            SceneObject cover = ShowBlankScreen(UIManager.Instance.FadeColour);
            AssetBundleManager.Instance.UnloadAssetBundle(CharacterManager.Instance.CurrentCharacter.CurrentCostume);
            LevelManager.Instance.ReloadPersistentData();
            SaveDataLoadingService.NewDataLoad().OnComplete += cover.Destroy;
        }
    }

    private static void SwitchAbilityRoom(ShipHubController hub)
    {
        if (hub.GetShipRoomByID("AbilityRoom1") is not { } room)
        {
            return;
        }

        if (room.Unlocked)
        {
            room.Lock();
        }
        else
        {
            room.FocusOnRoom(-1f, 0f, true, true, ShipHubController.RoomOffsets.Centre, () => room.FlowUnlock(hub.AllowCameraMovement, lUseFollowCamera: true));
        }
    }

    private static void AddReplicatorTokens()
    {
        foreach (string replicator in (string[])["Silver", "Gold", "Prism"])
        {
            GameProgress.Instance.GetReplicatorUserData(replicator).Tokens++;
        }
    }

    private void RegisterCheats()
    {
        Logger.Warning("Cheats Active");
        Arbiscope.ApplicationData(2, "Cheats Active");

        // No boot grows the heap ahead: it has the content built instead.
        Arbiscope.ApplicationData(2, "Pre-Allocated MB: 0");

        Func<PlanetMenuController> map = () => PlanetMenuController.Instance;
        Func<CharacterManager> outfits = () => CharacterManager.Instance;
        AddCheat("Reset All Data", AskToResetAllData);
        AddCheat("Zero Coins & Gems", () => Wallet.CurrencyCoins = Wallet.CurrencyGems = 0);
        AddCheat("Add 3000 Coins", () => AddCurrency(coins: 3000));
        AddCheat("Add 30,000 Coins", () => AddCurrency(coins: 30000));
        AddCheat("Add 500 Blue Coins", () => AddCurrency(blueCoins: 500));
        AddCheat("Add 5000 Blue Coins", () => AddCurrency(blueCoins: 5000));
        foreach (ushort stars in (ushort[])[31, 40, 52, 68, 77, 91])
        {
            AddCheat($"Acquire {stars} Stars", map, menu => menu.AddStarsToWallet(stars));
        }

        AddCheat("Complete All First Missions", map, menu => menu.CompleteAllLevels());
        AddCheat("Complete Current Level", map, menu => menu.CompleteSelectedLevel());
        AddCheat("Unlock All Outfits", outfits, manager => manager.UnlockAllCharacters());
        AddCheat("Unlock All Costumes", outfits, manager => manager.UnlockAllCostumes());
        AddCheat("Give Outfit XP", outfits, manager => manager.CompleteCurrentOutfitLevel());
        AddCheat("Unlock All Boosts", () => BoostManager.Instance, manager => manager.UnlockAllBoosts());
        AddCheat("Unlock Ability Room 1", () => ShipHubController.Instance, SwitchAbilityRoom);
        AddCheat("Use English", () => ToggleLanguage(LanguageEnum.en));
        AddCheat("Use Brazilian Portuguese", () => ToggleLanguage(LanguageEnum.pt_br));
        AddCheat("Show Coming Soon Popup", () => UIManager.Instance, panels => panels.Push<ComingSoonPopup>());
        AddCheat("Add Replicator Tokens", AddReplicatorTokens);
        Arbiscope.AddToggle(Arbiscope.NewID, "Super Magnet", UseSuperMagnet, on => UseSuperMagnet = on);
        Arbiscope.AddToggle(Arbiscope.NewID, "Show Touch Input", VisualiseInput, on => VisualiseInput = on);
    }

    private void AddCurrency(int coins = 0, int blueCoins = 0)
    {
        Wallet.CurrencyCoins += coins;
        Wallet.CurrencyGems += blueCoins;
        UpdateCurrencyUI();
    }
}
