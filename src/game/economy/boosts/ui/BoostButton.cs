namespace Zimbler.Economy;

/// <summary>Before a level: switches its boost off, or opens the popup that switches it on.</summary>
public sealed class BoostButton : Component
{
    [Authored] private BoostID m_BoostID = null!;
    [Authored] private CanvasImage m_ButtonImage = null!;

    private BoostBase? m_Boost;
    private Action? m_UseBoostCallback;

    /// <summary>Call it again whenever the screen comes back to the top: the popup may have switched the boost on.</summary>
    /// <param name="onUse">Runs at the next press only.</param>
    public void SetupButton(Action? onUse)
    {
        m_Boost = BoostManager.Instance.GetBoost(m_BoostID);
        bool usable = m_Boost is { IsLocked: false };
        GetComponent<Button>()!.Interactable = usable;
        m_UseBoostCallback = usable ? onUse : null;
        if (usable)
        {
            ShowFace(m_Boost!);
        }
    }

    [Callable]
    public void ButtonEvent_UseBoost()
    {
        if (!UserInputLock.AttemptLock() || m_Boost is not { IsLocked: false } boost)
        {
            return;
        }

        Action? onUse = m_UseBoostCallback;
        m_UseBoostCallback = null;
        onUse?.Invoke();
        if (boost.BoostActive)
        {
            BoostManager.Instance.ToggleBoost(boost, false);
            ShowFace(boost);
        }
        else
        {
            UIManager.Instance.Push<BoostActivationPopup>()?.InitialSetup(boost, null, null);
        }
    }

    private void ShowFace(BoostBase boost) => m_ButtonImage.Sprite = boost.BoostActive ? boost.ActiveButtonSprite : boost.InactiveButtonSprite;
}
