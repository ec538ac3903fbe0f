namespace Zimbler.Economy;

/// <summary>How much the player has been shown of something that he owns. All counters share it, so what has flown into one does not fly into the next.</summary>
public sealed class ShownBalance
{
    private readonly Func<int> m_Balance;
    private readonly bool m_GrowsByItself;
    private int m_Shown;
    private bool m_HeldBack;

    private ShownBalance(Func<int> balance, bool growsByItself = false)
    {
        (m_Balance, m_GrowsByItself) = (balance, growsByItself);
        World.OnReset(() => (m_Shown, m_HeldBack) = (0, false));
    }

    public static ShownBalance Coins { get; } = new(() => Wallet.CurrencyCoins);

    public static ShownBalance Gems { get; } = new(() => Wallet.CurrencyGems);

    public static ShownBalance Lives { get; } = new(() => LivesManager.Instance.NumberOfLives, growsByItself: true);

    /// <summary>For a screen that opens with nothing to celebrate.</summary>
    public void CatchUp() => (m_Shown, m_HeldBack) = (m_Balance(), false);

    /// <summary>For a counter that comes back into sight. What has been won meanwhile is still to fly in.</summary>
    public void Show(CountingNumber counter)
    {
        m_Shown = Math.Min(m_Shown, m_Balance());
        m_HeldBack |= m_Shown < m_Balance();
        counter.Show(m_Shown);
    }

    /// <summary>What was spent is gone at once. What was won flies in when nothing lies over the counter any more.</summary>
    /// <param name="holdBack">The prize is still to be shown.</param>
    public void Follow(CountingNumber? counter, bool holdBack = false)
    {
        int balance = m_Balance();
        if (counter is not { IsActiveAndEnabled: true } || balance == counter.Value)
        {
            return;
        }

        if (balance > counter.Value && (holdBack || IsCovered(counter)))
        {
            m_HeldBack = true;
            return;
        }

        if (balance > counter.Value && (m_HeldBack || !m_GrowsByItself) && counter.GetComponentInParent<CounterPill>() is { } pill)
        {
            pill.Receive(balance, from: pill.GetComponentInParent<Canvas>()!.Transform);
        }
        else
        {
            counter.CountTo(balance);
        }

        (m_Shown, m_HeldBack) = (balance, false);
    }

    private static bool IsCovered(CountingNumber counter) =>
        counter.GetComponentInParent<UIPanel>() is { } screen && UIManager.Instance.FrontPanel != screen;
}
