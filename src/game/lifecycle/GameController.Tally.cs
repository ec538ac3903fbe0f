using static Zimbler.Lifecycle.eCollectableStoreType;

namespace Zimbler.Lifecycle;

// What the run has collected. A checkpoint banks it, a death falls back to that, and only the finish keeps any of it.
public sealed partial class GameController
{
    private CollectableStore[] m_CollectableStore = [];

    public IReadOnlyList<CollectableStore> ItemsCollectedInLevel => m_CollectableStore;

    public int TimesACoinCounts => Math.Max(CurrentCoinMultiplier, 1);

    public int CoinsCollected => Store(Coin).GetCount();

    public int BlueCoinsCollected => Store(BlueCoin).GetCount();

    public int SecretRoutesCollected => Store(SecretRoute).GetCount();

    public int ZimbleBeansCollected => Store(ZimbleBean).GetCount();

    public int CharactersCollected => Store(Character).GetCount();

    public int EventCCurrencyCollected => Store(EventCCurrency).GetCount();

    public int CoinSetsCollected => Store(CoinSet).GetCount();

    public int Resource1Collected => Store(Resource1).GetCount();

    public int Resource2Collected => Store(Resource2).GetCount();

    public int Resource3Collected => Store(Resource3).GetCount();

    public long SecretRoutesRaw => Store(SecretRoute).GetRawValue();

    public long BlueCoinsRaw => Store(BlueCoin).GetRawValue();

    public long ZimbleBeansRaw => Store(ZimbleBean).GetRawValue();

    public long CharactersRaw => Store(Character).GetRawValue();

    public int SecretRoutesPeristentCount => Store(SecretRoute).GetPersistentCount();

    public int ZimbleBeansPeristentCount => Store(ZimbleBean).GetPersistentCount();

    public int CharactersPeristentCount => Store(Character).GetPersistentCount();

    public int BankedCoins => Store(Coin).GetBankedCount();

    public int BankedBlueCoins => Store(BlueCoin).GetBankedCount();

    public int BankedSecretRoutes => Store(SecretRoute).GetBankedCount();

    public int BankedZimbleBeans => Store(ZimbleBean).GetBankedCount();

    public int BankedCharacters => Store(Character).GetBankedCount();

    public int BankedCoinSets => Store(CoinSet).GetBankedCount();

    public int BankedResource1 => Store(Resource1).GetBankedCount();

    public int BankedResource2 => Store(Resource2).GetBankedCount();

    public int BankedResource3 => Store(Resource3).GetBankedCount();

    public void Collect(QzPickupModel pickup)
    {
        if (KindNamed(pickup.ModelType.Name) is { } kind)
        {
            for (int times = kind == Coin ? TimesACoinCounts : 1; times > 0; times--)
            {
                Store(kind).Collect(pickup);
            }
        }
    }

    public void Collect(eCollectableStoreType kind)
    {
        for (int times = kind == CoinSet ? TimesACoinCounts : 1; times > 0; times--)
        {
            Store(kind).Collect(0);
        }
    }

    public void Collect(int index, string? collectableName)
    {
        if (KindNamed(collectableName) is { } kind)
        {
            Store(kind).Collect(index);
        }
    }

    /// <summary>No multiplier applies to these.</summary>
    public void DashGainCoin(int coins)
    {
        for (int i = 0; i < coins; i++)
        {
            Collect(Coin);
        }
    }

    public void ResetItemsCollected() => Array.ForEach(m_CollectableStore, store => store.Reset());

    public void LevelCheckPointReset() => Array.ForEach(m_CollectableStore, store => store.Restore());

    private static eCollectableStoreType? KindNamed(string? name)
    {
        if (Enum.TryParse(name, out eCollectableStoreType kind) && kind is >= 0 and < _Max)
        {
            return kind;
        }

        Logger.Error(string.IsNullOrEmpty(name) ? "[GameController] Collectable name is null or empty" : $"[GameController] Nothing counts '{name}'.");
        return null;
    }

    private CollectableStore Store(eCollectableStoreType kind) => m_CollectableStore[(int)kind];

    private void CreateCollectableStores()
    {
        m_CollectableStore = [.. Enumerable.Range(0, (int)_Max).Select(_ => new CollectableStore())];
        StartsFrom(BlueCoin, _ => 0);
        StartsFrom(SecretRoute, saved => saved.RawSecretRoutesCollected);
        StartsFrom(ZimbleBean, saved => saved.RawZimbleBeansCollected);
        StartsFrom(Character, saved => saved.RawCharactersCollected);

        Store(Coin).CallbackUpdate = _ => HudSetCoin(CoinsCollected);
        Store(SecretRoute).CallbackUpdate = _ => HudSetSecrets();
        Store(ZimbleBean).CallbackUpdate = _ => CollectUpdate_ZimbleBeans();
        Store(EventCCurrency).CallbackUpdate = _ => LevelHUD?.ShowEventCurrency(EventCCurrencyCollected);
        Store(Character).CallbackUpdate = _ => CollectUpdate_Characters();

        void StartsFrom(eCollectableStoreType kind, Func<LevelField.LevelUserData, long> savedSet)
        {
            Store(kind).Persistant = true;
            Store(kind).CallbackReset = () => CurrentLevelField is { } level ? savedSet(level.PersistentData) : 0;
        }
    }

    private void CollectUpdate_ZimbleBeans()
    {
        HudSetCreatures(ZimbleBeansCollected);
        LevelHUD?.ShowZimbleBeans(ZimbleBeansCollected);
    }

    private void CollectUpdate_Characters() => LevelHUD?.ShowCharacters(CharactersCollected);

    private void BankCollectables()
    {
        Array.ForEach(m_CollectableStore, store => store.Bank());
        if (LevelHUD is { } hud && EventCCurrencyCollected > 0)
        {
            hud.ShowEventToast(EventManager.Find(EventID.C01));
            hud.OnCheckpoint(EventCCurrencyCollected);
        }
    }
}
