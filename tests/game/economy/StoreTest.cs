/*
 * Gives the economy tests short ways to reach the wallet, lives, tokens and purchase history, and
 * to buy and restart. The properties read the game's singletons at the moment of use, so they
 * follow a restart. Buy writes the outcome of a purchase into Answers, and tests add words of
 * their own for popups that close.
 */
namespace Tests;

/// <summary>The booted game, with ways to make an item and to hear how its purchase ended.</summary>
public abstract class StoreTest : StaticDataTest
{
    /// <summary>
    /// The overlay goes onto the test's files in the constructor, before a test can boot from them.
    /// </summary>
    protected StoreTest() => SkipStory.LayOver(Files);

    protected static LivesManager Lives => LivesManager.Instance;

    protected static StorePlayerData History => MiscData.Instance.StorePlayerData;

    protected static StoreBundleSelector Selector => StoreDataManager.Instance.StoreBundleSelector;

    protected static (int Coins, int Gems) Money
    {
        get => (Wallet.CurrencyCoins, Wallet.CurrencyGems);
        set => (Wallet.CurrencyCoins, Wallet.CurrencyGems) = value;
    }

    protected static LocalAdNetwork Adverts => (LocalAdNetwork)QzAdManager.Instance.GetComponent<QzVideoAds>()!.Network;

    /// <summary>"bought" or "failed", for every callback so far.</summary>
    protected List<string> Answers { get; } = [];

    /// <summary>
    /// An unknown id isn't reported here: the null passes through and fails where the item is first
    /// used.
    /// </summary>
    protected static StoreItem Item(string id) => new StoreItemIDField(id).StoreItem!;

    protected static StoreItem Item(CostItem[] costs, params RewardItem[] rewards) =>
        new("Test", LocalisationEnum.Free, null, null, consumable: true, costs, rewards);

    protected static DynamicStoreItem Bundle(string name) => (DynamicStoreItem)Item(name + "Bundle");

    protected static int Tokens(string colour) => GameProgress.Instance.GetReplicatorUserData(colour).Tokens;

    protected static int Boosts(string id) => GameProgress.Instance.GetBoostUserData(id).Quantity;

    protected static IEnumerable<string> Events(string name) => LocalAnalytics.Events.Where(entry => entry.Name == name).Select(entry => $"{entry}");

    protected void Buy(StoreItem item, bool save = true) => item.Purchase(_ => Answers.Add("bought"), () => Answers.Add("failed"), "Test", save);

    /// <summary>
    /// With a data folder the game starts again from that saved state, otherwise from what the
    /// killed session had stored.
    /// </summary>
    protected void KillAndBoot(MemoryDataFolder? data = null)
    {
        Player.Kill(data);
        Player.Boot();
    }

    /// <summary>
    /// The advert must already have been asked for. The last wait gives the panel beneath time to
    /// react to its end.
    /// </summary>
    protected void LeaveAdvertAfter(float seconds)
    {
        Player.WaitFor<LocalAdvertPanel>();
        Player.Wait(seconds);
        Player.Press(Key.Escape);
        Player.Wait(0.2f);
    }
}
