/*
 * Builds the whole message from the one cost that cannot be paid: its class picks the name and the
 * hint, with the token hint for any class not listed, and CostBar sets the amount held against the
 * price. The button hands the stored callback to PopThen.
 */
namespace Zimbler.Economy;

/// <summary>Says what is short, by how much, and where more of it comes from.</summary>
public sealed class NoFundsPopup : UIPanel
{
    [Authored] private Label m_Title = null!;
    [Authored] private StorePicture m_Picture = null!;
    [Authored] private CostBar m_CostBar = null!;
    [Authored] private Label m_Hint = null!;

    private Action? m_Callback;

    /// <summary>The callback runs once, when the popup is closed.</summary>
    public void InitialSetup(CostItem lacking, Action? callback)
    {
        (string name, LocalisationEnum hint) = lacking switch
        {
            CoinCostItem => (Texts.Of(LocalisationEnum.CurrencyAPlural), LocalisationEnum.NoFunds_Coins),
            BlueCoinCostItem => (Texts.Of(LocalisationEnum.CurrencyPremiumPlural), LocalisationEnum.NoFunds_BlueCoins),
            ResourceCostItem => (lacking.ScreenName, LocalisationEnum.NoFunds_Resources),
            _ => (lacking.ScreenName, LocalisationEnum.NoFunds_Tokens),
        };
        m_Callback = callback;
        m_Title.Text = Texts.Of(LocalisationEnum.StoreNotEnoughCurrency, Texts.Inside(name));
        m_Picture.Show(lacking);
        m_CostBar.Init(lacking);
        m_Hint.Text = Texts.Of(hint);
    }

    /// <summary>
    /// InitialSetup must follow the push, since this clears the callback, including one left from
    /// an earlier showing.
    /// </summary>
    public override void OnPushedToStack() => m_Callback = null;

    [Callable]
    public void ButtonEvent_OkButton() => PopThen(m_Callback);
}
