namespace Zimbler.Economy;

/// <summary>Shows a bundle at its largest, sells it, and then has each of its rewards shown.</summary>
public sealed partial class ShopBundlePopup : UIPanel, IBackButtonHandler
{
    private const string LoopState = "ShopBundleLoop";

    [Authored] private BundleVisuals m_Visuals = null!;
    [Authored] private BundlePopupBannerArt m_BannerArt = null!;
    [Authored] private Animator m_Animator = null!;
    [Authored] private SceneObject m_TimeRemaining = null!;

    /// <summary>The one for a price, then the one for an advert.</summary>
    [Authored] private SceneObject[] m_CostTextParents = [];

    private readonly ActionChain m_Chain = new();
    private DynamicStoreItem? m_StoreItem;
    private Action? m_SuccessCallback;
    private Action? m_FailureCallback;
    private Action? m_CancelCallback;

    private bool HasArrived => m_Animator.IsReady && m_Animator.GetState().Name == LoopState;

    /// <summary>Exactly one of the callbacks runs; that for success when everything has been shown.</summary>
    public void Initialise(DynamicStoreItem bundle, Action? success, Action? failure, Action? cancel, bool timed)
    {
        m_StoreItem = bundle;
        m_SuccessCallback = success;
        m_FailureCallback = failure;
        m_CancelCallback = cancel;
        m_Visuals.Initialise(bundle, timed);
        m_BannerArt.SetArt(bundle.PopupArt);
        m_CostTextParents.ShowOnly(bundle.Costs is [AdvertCostItem, ..] ? 1 : 0);
        m_TimeRemaining.SetActive(timed && bundle.TimeRemaining > TimeSpan.Zero);
    }

    public void OnBack()
    {
        if (HasArrived)
        {
            ButtonEvent_BackButton();
        }
    }

    [Callable]
    public void ButtonEvent_BackButton() => PopThen(m_CancelCallback);

    [Callable]
    public void ButtonEvent_ClickAccept()
    {
        // Off the stack, this instance may be given another bundle before the purchase ends.
        Action? success = m_SuccessCallback;
        if (PopSelf())
        {
            m_StoreItem?.Purchase(bought => ShowRewards(bought, success), m_FailureCallback, "", save: true);
        }
    }

    private static void NextPopup(RewardItem reward, Action? next) => UIManager.Instance.Push<RewardPopup>()?.InitialSetup(reward, next);

    private static void ReturnToShip(Action? next)
    {
        while (UIManager.Instance.TopPanel is { } top and not ShipHUD)
        {
            // Whoever opened the shop waits to hear that it is closed.
            (top as ShopMain)?.ButtonPressed_Back();
            top.PopSelf();
        }

        next?.Invoke();
    }

    private void ShowRewards(StoreItem bought, Action? success)
    {
        bought.LogPurchase();
        m_Chain.Stop();
        foreach (RewardItem reward in bought.Rewards)
        {
            m_Chain.Add(next => NextPopup(reward, next));
        }

        ForcedReplicatorTokenRewardItem[] spins = [.. bought.Rewards.OfType<ForcedReplicatorTokenRewardItem>()];
        if (spins.Length > 0 && ShipHubController.Instance != null && ShipHubController.Instance.GetShipRoomByID("Replicator") is ReplicatorRoom room)
        {
            m_Chain.Add(ReturnToShip);
            foreach (ForcedReplicatorTokenRewardItem spin in spins)
            {
                m_Chain.Add(next => room.StartOpeningSequence(
                    lForced: true, spin.ReplicatorData, spin.AwardedPrize, lRewardPrize: spin.AwardedPrize == null, next));
            }
        }

        m_Chain.Add(_ => success?.Invoke());
        m_Chain.DoChain();
    }
}
