namespace Zimbler.Economy;

/// <summary>Says which money is short, by how much, and where more of it comes from.</summary>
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
        bool blue = lacking is BlueCoinCostItem;
        m_Callback = callback;
        m_Title.Text = Texts.Of(
            LocalisationEnum.StoreNotEnoughCurrency,
            Texts.Inside(Texts.Of(blue ? LocalisationEnum.CurrencyPremiumPlural : LocalisationEnum.CurrencyAPlural)));
        m_Picture.Show(lacking);
        m_CostBar.Init(lacking);
        m_Hint.Text = Texts.Of(blue ? LocalisationEnum.NoFunds_BlueCoins : LocalisationEnum.NoFunds_Coins);
    }

    public override void OnPushedToStack() => m_Callback = null;

    [Callable]
    public void ButtonEvent_OkButton() => PopThen(m_Callback);
}
