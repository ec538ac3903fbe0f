/*
 * Takes a spin from the click to the turning wheel. OnClickSpinReplicator, which a hard flick also
 * reaches through Ignite, lets SpinReplicator either offer a token for sale or go on to
 * RewardPrize. Nothing is spent until StartSpinCallback runs, which books the spin, locks the
 * screen and starts the wheel.
 */
using static Zimbler.Economy.ReplicatorPopupSounds;

namespace Zimbler.Economy;

// Paying for a spin and starting it.
public sealed partial class ReplicatorPopup
{
    private const string PurchaseLocation = "ReplicatorWheel";

    private bool m_ShownBuyNow;

    private bool CanSpin => m_IsReRoll || Record.Tokens > 0;

    [Callable]
    public void OnClickSpinReplicator()
    {
        if (IsIdle && UIManager.Instance.TopPanel == this)
        {
            SpinReplicator();
        }
    }

    private void SpinReplicator()
    {
        if (CanSpin)
        {
            // Without a wheel or a winning prize this does nothing, and the token is kept.
            RewardPrize();
        }
        else if (!m_ShownBuyNow
            && StoreDataManager.Instance.GetStorefront(StoreDataManager.ReplicatorSpinsStorefront)?.GetStoreItem($"{ReplicatorData.Type}") is { } token)
        {
            // Blocks a second offer while one is open; success, failure and a fresh push of the
            // screen each clear it. A bought token doesn't spin the wheel by itself.
            m_ShownBuyNow = true;
            token.PurchaseWithConfirmationAndTopup(OnTokenPurchaseSuccess, OnTokenPurchaseFail, OnTokenPurchaseSuccess, PurchaseLocation);
        }
    }

    private void OnTokenPurchaseSuccess(StoreItem token)
    {
        m_ShownBuyNow = false;
        ShowTokens();
    }

    private void OnTokenPurchaseFail() => m_ShownBuyNow = false;

    private void RewardPrize()
    {
        if (m_PrizeWheel?.WinningPrize is not { } prize)
        {
            return;
        }

        if (m_RewardPrize)
        {
            prize.Purchase(StartSpinCallback, null, PurchaseLocation, saveBeforeSpin);
        }
        else
        {
            StartSpinCallback(prize);
        }
    }

    // Inside the prize's purchase, so that one save holds both the prize and the spent token.
    private void StartSpinCallback(StoreItem prize)
    {
        // Set first, because it ends IsIdle, which stops coasting and further clicks, and keeps
        // ShowTokens from changing the button's text.
        m_State = eState.Spinning;
        GameProgress.Instance.ReplicatorSpins += 1;
        Record.TimesOpened++;
        Record.Tokens -= m_IsReRoll ? 0 : 1;
        // A free re-spin settles the spin owed since the advert; a paid one leaves that debt
        // standing.
        Record.IsOwedASpin &= !m_IsReRoll;
        QuestManager.Instance.OnReplicatorOpened(ReplicatorData.Type);

        m_Animator.SetTrigger("HandOff");
        m_SpinButton.SetActive(false);
        ShowWaysOut(false);
        ShowTokens();
        m_PrizeWheel!.StartWheel();
        m_Sounds.ChokeTimeToSpin();
        m_Sounds.ChokeSpin();
        m_Sounds.PlaySound(eSounds.SpinActivated);
        m_Sounds.PlaySound(eSounds.SpinLoop);
        m_Sounds.PlaySound(eSounds.ClickLoop);
    }
}
