/*
 * Shows the coins of the run and one or more ways to go on. The push hides every option, so a
 * Setup method has to be called after it to bring one up through Offer. The flags IsRestart and
 * IsPaidForContinue tell which kind was offered last.
 */
namespace Zimbler.Lifecycle;

/// <summary>Offers a restart, a free continue or one for coins. No road opens it, and its choices lead nowhere.</summary>
public sealed class RestartPopup : UIPanel, IBackButtonHandler
{
    [Authored] private Label m_CoinsCollected = null!;
    [Authored] private Label m_BlueCoinsCollected = null!;
    [Authored] private SceneObject m_RestartObject = null!;
    [Authored] private SceneObject m_FreeContinueObject = null!;
    [Authored] private SceneObject m_CoinContinueObject = null!;
    [Authored] private StorePicture m_CostSpriteParent = null!;
    [Authored] private PriceTag m_CoinCostText = null!;

    public bool IsRestart { get; private set; }

    /// <summary>
    /// Both flags are false after a free continue is offered. A new push leaves them as they were
    /// until the next offer.
    /// </summary>
    public bool IsPaidForContinue { get; private set; }

    public override void OnPushedToStack()
    {
        GameController game = GameController.Instance;
        SetCoinsText(game.CoinsCollected);
        SetBlueCoinsText(game.BlueCoinsCollected);
        m_RestartObject.SetActive(false);
        m_FreeContinueObject.SetActive(false);
        m_CoinContinueObject.SetActive(false);
        // The counts are filled in but stay hidden until a continue for coins is offered.
        ShowCounts(false);
        game.Prompt();
    }

    public void SetupRestartButton() => Offer(m_RestartObject);

    public void SetupFreeContinueButton() => Offer(m_FreeContinueObject);

    public void SetupCoinContinueButton(int cost, SceneObject? iconTemplate)
    {
        Offer(m_CoinContinueObject);
        ShowCounts(true);
        m_CostSpriteParent.Show(iconTemplate);
        // The last argument tells whether the player can pay; exactly as many coins as the cost is
        // enough.
        m_CoinCostText.Show(null, cost, Wallet.CurrencyCoins >= cost);
    }

    public void SetCoinsText(int coins) => m_CoinsCollected.SetNumber(coins);

    public void SetBlueCoinsText(int blueCoins) => m_BlueCoinsCollected.SetNumber(blueCoins);

    public void OnBack() => ButtonEvent_EndLevel();

    [Callable]
    public void ButtonEvent_Restart()
    {
    }

    [Callable]
    public void ButtonEvent_CoinContinue()
    {
    }

    [Callable]
    public void ButtonEvent_FreeContinue()
    {
    }

    [Callable]
    public void ButtonEvent_EndLevel()
    {
    }

    /// <summary>
    /// Leaves options offered earlier on the screen, but the flags follow only the newest one.
    /// </summary>
    private void Offer(SceneObject option)
    {
        option.SetActive(true);
        (IsRestart, IsPaidForContinue) = (option == m_RestartObject, option == m_CoinContinueObject);
    }

    private void ShowCounts(bool shown)
    {
        // Switches the label's parent, so whatever else sits under that parent comes and goes with
        // the number.
        m_CoinsCollected.Transform.Parent!.SceneObject.SetActive(shown);
        m_BlueCoinsCollected.Transform.Parent!.SceneObject.SetActive(shown);
    }
}
