namespace Zimbler.Economy;

/// <summary>An advantage for one level. A kind only holds its numbers: the game reads them while it is switched on.</summary>
public abstract class BoostBase : Component
{
    [Authored] private BoostID m_BoostID = null!;
    [Authored] private float m_CooldownTime;
    [Authored] private InspectorLocalisation m_BoostName;
    [Authored] private InspectorLocalisation m_BoostDescription;
    [Authored] private StoreItemID? m_SingleBoostItem;
    [Authored] private Sprite m_BoostSprite = null!;
    [Authored] private Sprite? m_ShipIconSprite;
    [Authored] private Sprite? m_ActiveButtonSprite;
    [Authored] private Sprite? m_InactiveButtonSprite;
    [Authored] private SceneObject? m_ShipItemTemplate;
    [Authored] private SceneObject? m_VisualEffectTemplate;

    /// <summary>With the signed change of the uses held.</summary>
    public event Action<int>? OnQuantityChange;

    public BoostID BoostID => m_BoostID;

    /// <summary>Switched on for the next level, or for the one that is running. It is not saved.</summary>
    public bool BoostActive { get; private set; }

    /// <summary>Minutes that a room of the ship needs to recharge it.</summary>
    public float CooldownTime => m_CooldownTime;

    public Sprite BoostSprite => m_BoostSprite;

    /// <summary>Its picture, unless it has an icon of its own.</summary>
    public Sprite ShipIconSprite => m_ShipIconSprite ?? m_BoostSprite;

    public Sprite? ActiveButtonSprite => m_ActiveButtonSprite;

    public Sprite? InactiveButtonSprite => m_InactiveButtonSprite;

    public LocalisationEnum BoostNameEnum => m_BoostName.LocalisationEnum;

    public string BoostName => m_BoostName.LocalisedText;

    public string BoostDescription => m_BoostDescription.LocalisedText;

    /// <summary>Looked up at each use, because a reload replaces the record.</summary>
    public BoostUserData UserData => GameProgress.Instance.GetBoostUserData(m_BoostID.ID);

    public long LastUsedTime => UserData.LastUsedTime;

    public bool IsLocked => !UserData.Unlocked;

    public int BoostQuantity => UserData.Quantity;

    /// <summary>What sells one use. A boost that only comes with an outfit has none, and asking for it is an error.</summary>
    public StoreItem? SingleBoostStoreItem
    {
        get
        {
            StoreItem? item = StoreDataManager.Instance.GetStoreItem(m_SingleBoostItem);
            if (item == null)
            {
                BoostManager.Log.WriteError("[BoostBase] StoreItem could not be found for ID: {0}", m_SingleBoostItem?.ID);
            }

            return item;
        }
    }

    /// <summary>Nothing while a use is held.</summary>
    public CostItem? CostOfNextUse => BoostQuantity > 0 ? null : SingleBoostStoreItem?.Costs.FirstOrDefault();

    public void UnlockBoost() => UserData.Unlocked = true;

    public void LockBoost() => UserData.Unlocked = false;

    public void ToggleBoost(bool active) => BoostActive = active;

    public void IncreaseBoostQuantity(int count)
    {
        UserData.Quantity += count;
        OnQuantityChange?.Invoke(count);
    }

    /// <summary>Stops at 0: an outfit's boost runs also when no use of it is held.</summary>
    public void DecreaseBoostQuantity(int count, bool logAsUsed)
    {
        if (logAsUsed)
        {
            UserData.LastUsedTime = Time.UtcNow.Ticks;
        }

        IncreaseBoostQuantity(-Math.Min(count, BoostQuantity));
    }

    public void ActivateShipItem(Transform parent)
    {
        if (LevelHelpers.CopyBelow(m_ShipItemTemplate, parent) is { } item)
        {
            item.Name = "Boost";
        }
    }

    public void ActivateVisualEffect()
    {
        if (BoostActive && m_VisualEffectTemplate != null)
        {
            BoostManager.Instance.AddBoostObject(m_VisualEffectTemplate.Copy());
        }
    }
}
