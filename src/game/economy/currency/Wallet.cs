namespace Zimbler.Economy;

/// <summary>Every balance of the player. It checks nothing: who spends asks first whether there is enough.</summary>
[Version(0, 0, 9)]
public sealed class Wallet : File<Wallet>
{
    [Saved, Version(0, 0, 1)] private int m_CurrencyCoins;
    [Saved, Version(0, 0, 1)] private int m_CurrencyGems;
    [Saved, Version(0, 0, 2)] private readonly List<int> m_PurchasedItems = [];
    [Saved, Version(0, 0, 2)] private Variable<bool> m_ReservedFlag = false;
    [Saved, Version(0, 0, 3)] private int m_Resource1;
    [Saved, Version(0, 0, 3)] private int m_Resource2;
    [Saved, Version(0, 0, 3)] private int m_Resource3;
    [Saved, Version(0, 0, 3)] internal int m_CurrencyBNight; // Old collectable no longer being used.
    [Saved, Version(0, 0, 6)] private int m_RunsToLevelUp;
    [Saved, Version(0, 0, 6)] private long m_TimeOfLastLevelUp = Time.UtcNow.Ticks;
    [Saved, Version(0, 0, 8)] private int m_EventCCurrency;
    [Saved, Version(0, 0, 9)] private int m_Stars;

    public Wallet()
        : base("sav02") => Providers.AddRange([SaveKeys.LocalCopy(SaveKeys.Wallet), new GameSparksBlob()]);

    public static int CurrencyCoins
    {
        get => Instance.m_CurrencyCoins;
        set => Instance.Set(ref Instance.m_CurrencyCoins, value);
    }

    /// <summary>Blue coins, the premium currency.</summary>
    public static int CurrencyGems
    {
        get => Instance.m_CurrencyGems;
        set => Instance.Set(ref Instance.m_CurrencyGems, value);
    }

    public static int Resource1
    {
        get => Instance.m_Resource1;
        set => Instance.Set(ref Instance.m_Resource1, value);
    }

    public static int Resource2
    {
        get => Instance.m_Resource2;
        set => Instance.Set(ref Instance.m_Resource2, value);
    }

    public static int Resource3
    {
        get => Instance.m_Resource3;
        set => Instance.Set(ref Instance.m_Resource3, value);
    }

    public static int EventCCurrency
    {
        get => Instance.m_EventCCurrency;
        set => Instance.Set(ref Instance.m_EventCCurrency, value);
    }

    /// <summary>Finished runs. Not worth a save of its own: setting it leaves the file clean.</summary>
    public static int RunsToLevelUp
    {
        get => Instance.m_RunsToLevelUp;
        set => Instance.m_RunsToLevelUp = value;
    }

    public static int Stars => Instance.m_Stars;

    public static void AddStars(ushort count) => Instance.Set(ref Instance.m_Stars, Stars + count);

    public static bool HasPurchased(int itemId) => Instance.m_PurchasedItems.Contains(itemId);

    public static void Purchase(int itemId)
    {
        if (!HasPurchased(itemId))
        {
            Instance.m_PurchasedItems.Add(itemId);
            Instance.IsDirty = true;
        }
    }

    /// <summary>Has the screens show the balances and the lives anew. No setter does that by itself.</summary>
    public static void RefreshDisplays()
    {
        if (GameController.Instance != null)
        {
            GameController.Instance.UpdateCurrencyUI();
        }
    }

    public override void Reset()
    {
        base.Reset();
        m_PurchasedItems.Clear();
    }
}
