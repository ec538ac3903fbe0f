namespace Zimbler.Hub;

/// <summary>A display of beans: its children show once so many of their kind have been found.</summary>
public sealed class ShipZimbleBeanActivator : InRoomObject
{
    [Authored] private CurrencyBType m_CurrencyType = null!;
    [Authored] private int m_ZimbleBeansToShow;
    [Authored] private SceneObject? m_WarpEffect;
    [Authored] private float m_TimeBetweenWarpAndShow = 1f;

    public CurrencyBType CurrencyType => m_CurrencyType;

    public bool IsShowing { get; private set; }

    /// <summary>Beans that are new do not count until the rooms have warped them in.</summary>
    private int Amount => ShipHubController.Instance is { BeanThreshold: >= 0 } hub && hub.CollectedBeanType == m_CurrencyType
        ? hub.BeanThreshold
        : m_CurrencyType.AmountCollected;

    /// <summary>Answers whether the display has just come on.</summary>
    public bool Show(bool useWarpEffect)
    {
        if (Amount < m_ZimbleBeansToShow || !SceneObject.ActiveInHierarchy)
        {
            IsShowing = false;
            SwitchChildren();
            return false;
        }

        if (IsShowing)
        {
            return false;
        }

        IsShowing = true;
        if (useWarpEffect && m_WarpEffect != null)
        {
            m_WarpEffect.SetActive(true);
            Invoke(nameof(SwitchChildren), m_TimeBetweenWarpAndShow);
        }
        else
        {
            SwitchChildren();
        }

        return true;
    }

    [Callable]
    private void SwitchChildren()
    {
        foreach (Transform child in Transform.Children)
        {
            child.SceneObject.SetActive(IsShowing);
        }
    }
}
