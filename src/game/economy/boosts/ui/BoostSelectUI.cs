namespace Zimbler.Economy;

/// <summary>A switch for one boost on the way down to a level, with the uses that will be left. It never buys.</summary>
public sealed class BoostSelectUI : Component
{
    [Authored] private BoostID? m_BoostID;
    [Authored] private Label m_AmountText = null!;
    [Authored] private Toggle m_Toggle = null!;
    [Authored] private SceneObject m_Graphic = null!;

    private BoostBase? m_Boost;

    /// <summary>The player has switched the boost on or off.</summary>
    public event Action<BoostBase>? OnSwitched;

    /// <summary>Known also while the switch is hidden, so that a screen can ask whether there is anything to offer.</summary>
    public BoostBase? Boost
    {
        get => m_BoostID != null && BoostManager.Instance != null ? BoostManager.Instance.GetBoost(m_BoostID) : m_Boost;
        set => m_Boost = value;
    }

    public bool IsActivated => Boost is { BoostActive: true };

    [Callable]
    public void OnValueChanged(bool value)
    {
        if (Boost is { } boost)
        {
            boost.ToggleBoost(value);
            BoostManager.Instance.PlaySwitchSound(value);
            Show(boost);
            OnSwitched?.Invoke(boost);
        }
    }

    protected override void OnEnable()
    {
        if (Boost is { } boost)
        {
            m_Toggle.SetQuietly(boost.BoostActive);
            m_Toggle.Interactable = boost.BoostActive || boost.BoostQuantity > 0;
            Show(boost);
        }
    }

    private void Show(BoostBase boost)
    {
        m_AmountText.SetNumber(Math.Max(0, boost.BoostQuantity - (boost.BoostActive ? 1 : 0)));
        m_AmountText.Colour = Style.Colour(boost.BoostActive ? "blush" : "white");
        m_Graphic.SetActive(boost.BoostActive);
    }
}
