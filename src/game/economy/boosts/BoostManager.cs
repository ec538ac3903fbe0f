namespace Zimbler.Economy;

/// <summary>Holds one boost of each kind, switches them on and off, and shows their effects while the hero runs.</summary>
public sealed class BoostManager : SceneSingleton<BoostManager>
{
    private static readonly Log s_Log = new DebugLog("Boosts");

    private readonly List<SceneObject> m_ActiveBoostObjects = [];
    private readonly Dictionary<Type, BoostBase> m_BoostDictionary = [];

    [Authored] private List<BoostBase> m_Boosts = [];
    [Authored] private AudioPoolClip m_OnSound = new();
    [Authored] private AudioPoolClip m_OffSound = new();

    public static Log Log => s_Log;

    public IReadOnlyList<BoostBase> Boosts => m_Boosts;

    public List<BoostBase> ActiveBoosts => m_Boosts.FindAll(boost => boost.BoostActive);

    /// <summary>Whether starting the run again would cost a use, or a boost of which none is left.</summary>
    public bool RestartTakesAny => m_Boosts.Exists(boost => boost.BoostActive && !RunsForFree(boost));

    public Dictionary<string, string> BoostsActiveStatuses => m_Boosts.ToDictionary(boost => boost.BoostID.ID, boost => $"{boost.BoostActive}");

    /// <summary>The boost of a kind while it is switched on. Cheap enough for every frame, and safe without a manager.</summary>
    public static T? Active<T>()
        where T : BoostBase => Instance != null && Instance.GetBoostFromDictionary<T>() is { BoostActive: true } boost ? boost : null;

    public BoostBase? GetBoost(BoostID? id)
    {
        BoostBase? found = m_Boosts.Find(boost => boost.BoostID == id);
        if (found == null)
        {
            Logger.Error($"[BoostManager] Unable to find boost with ID: {id?.ID}");
        }

        return found;
    }

    public T? GetBoost<T>()
        where T : BoostBase
    {
        T? found = GetBoostFromDictionary<T>();
        if (found == null)
        {
            Logger.Error($"[BoostManager] Requested boost of type {typeof(T).Name} could not be found in the Boosts list.");
        }

        return found;
    }

    public T? GetBoostFromDictionary<T>()
        where T : BoostBase => (T?)m_BoostDictionary.GetValueOrDefault(typeof(T));

    public bool BoostEnabled(Type kind) => GetActiveBoost(kind) != null;

    public BoostBase? GetActiveBoost(Type kind) => m_Boosts.Find(boost => boost.BoostActive && boost.GetType() == kind);

    /// <summary>Switching on offers a use for sale when none is held. Nobody is called back if the boost is so already.</summary>
    public void ToggleBoost(BoostBase boost, bool on, Action? onSuccess = null, Action? onFailure = null)
    {
        if (boost.BoostActive == on)
        {
            return;
        }

        if (!on || boost.BoostQuantity > 0)
        {
            boost.ToggleBoost(on);
            PlaySwitchSound(on);
            onSuccess?.Invoke();
        }
        else if (boost.SingleBoostStoreItem is { } item)
        {
            item.PurchaseWithConfirmationAndTopup(
                bought => bought.ShowSuccessPopup(() => BoostPurchaseSucess(boost, onSuccess, onFailure)), onFailure, "BoostPopup");
        }
        else
        {
            onFailure?.Invoke();
        }
    }

    public void BoostPurchaseSucess(BoostBase boost, Action? onSuccess, Action? onFailure) => ToggleBoost(boost, true, onSuccess, onFailure);

    public void PlaySwitchSound(bool on) => (on ? m_OnSound : m_OffSound).PlayClip();

    public void ActivateBoost(BoostBase boost) => boost.ToggleBoost(true);

    /// <summary>The outfit's boost is free: it is switched on whatever the player holds of it.</summary>
    public void ActivateCharacterBoost()
    {
        if (CharacterManager.Instance.CurrentCharacter?.BoostType is { } id && GetBoost(id) is { } boost)
        {
            ActivateBoost(boost);
        }
    }

    /// <summary>At the start of each run, also of one that starts again. What is switched on but not held goes off.</summary>
    public void DecreaseActiveBoosts()
    {
        foreach (BoostBase boost in ActiveBoosts)
        {
            boost.ToggleBoost(boost.BoostQuantity > 0 || RunsForFree(boost));
            if (boost.BoostActive)
            {
                boost.DecreaseBoostQuantity(1, logAsUsed: true);
            }
        }
    }

    public void TurnOffAllBoosts() => m_Boosts.ForEach(boost => boost.ToggleBoost(false));

    /// <summary>The effects get no parent: each follows the hero in its own way.</summary>
    public void ActivateBoostVisualEffects() => m_Boosts.ForEach(boost => boost.ActivateVisualEffect());

    public void AddBoostObject(SceneObject effect) => m_ActiveBoostObjects.Add(effect);

    public void DestroyAllBoosts()
    {
        m_ActiveBoostObjects.ForEach(effect => effect.Destroy());
        m_ActiveBoostObjects.Clear();
    }

    public void UnlockAllBoosts() => m_Boosts.ForEach(boost => boost.UnlockBoost());

    public void AddAndActivateBoost<T>()
        where T : BoostBase
    {
        if (m_Boosts.Find(boost => boost is T) is { } found)
        {
            found.IncreaseBoostQuantity(1);
            ToggleBoost(found, true);
        }
    }

    private static bool RunsForFree(BoostBase boost) => boost.BoostQuantity <= 0 && CharacterManager.Instance.CurrentCharacter?.BoostType == boost.BoostID;

    protected override void OnCreate()
    {
        base.OnCreate();
        if (m_Boosts.RemoveAll(boost => boost == null) > 0)
        {
            Logger.Warning("[BoostManager] Boosts list contains a null value.");
        }

        m_Boosts.ForEach(boost => m_BoostDictionary.TryAdd(boost.GetType(), boost));
    }

    protected override void OnStart()
    {
        Arbiscope.AddFunction(-1, "Boost Coin Doubler", AddAndActivateBoost<CoinMultiplier>);
        Arbiscope.AddFunction(-1, "Boost Target Drone ", AddAndActivateBoost<TargetDrone>);
    }
}
