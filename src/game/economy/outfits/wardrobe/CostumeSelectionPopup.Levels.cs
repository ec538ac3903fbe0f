/*
 * Fills the card of the outfit that m_CurrentOutfit points at, and sells that outfit's next level
 * for coins or for an advert. Both ways of paying meet in BuyLevel, which hands LevelUp and GiveUp
 * to the store purchase as its two outcomes. LevelUp in turn passes Celebrate and ChangeOutfit on
 * to the outfit. The AnimEvent methods read the outfit afresh on each call, so parts of the card
 * can be renewed on their own. What the animator shows is steered through Trigger alone.
 */
namespace Zimbler.Economy;

// The card of the outfit under the cursor, and the buying of its next level.
public sealed partial class CostumeSelectionPopup
{
    private const string ProgressBarTrigger = "Status_ProgressBar";
    private const string UpgradeReadyTrigger = "Status_UpgradeReady";

    [Authored] private Label m_CostumeNameText = null!;
    [Authored] private Label m_RarityText = null!;
    [Authored] private Label m_WearText = null!;
    [Authored] private Label m_OutfitLevelText = null!;
    [Authored] private Label m_ScoreText = null!;
    [Authored] private Slider m_LevelProgressSlider = null!;
    [Authored] private CanvasImage m_PowerIcon = null!;
    [Authored] private Label m_PowerText = null!;
    [Authored] private PriceTag m_UpgradeButtonSoft = null!;
    [Authored] private Sprite m_CoinIcon = null!;
    [Authored] private StoreTemplateField m_UpgradePicture = new();
    [Authored] private Button m_UpgradeButtonAD = null!;
    [Authored] private Button m_IncreaseCostumeButton = null!;
    [Authored] private Button m_DecreaseCostumeButton = null!;
    [Authored] private Fanfare m_Fanfare = null!;
    [Authored] private Confetti m_Confetti = null!;

    /// <summary>
    /// A missing "CostumeUpgrade" entry counts as switched off, because the pattern fails on null.
    /// </summary>
    private static bool AdvertsUpgrade =>
        GameController.Instance.CheckComplete(0, 2, 0) && GameConfigurationData.Instance.GetAdInfoData("CostumeUpgrade") is { enable: true };

    public static void ResetShowCostumeAdNotice() => GameProgress.Instance.ShownCostumeAdNotice.Set(false);

    /// <summary>
    /// The outfit is taken once at the press and captured by the callbacks, so the level goes to
    /// that outfit even if the rail has moved on before the payment ends.
    /// </summary>
    [Callable]
    public void ButtonEvent_PurchaseUpgrade(bool coins)
    {
        if (Outfit is not { Unlocked: true, ReadyToLevelUp: true } outfit)
        {
            SetStatus(ready: false);
        }
        else if (coins)
        {
            BuyLevel(outfit, new CoinCostItem(outfit.UpgradeCost), "Soft Currency");
        }
        else if (!GameProgress.Instance.ShownCostumeAdNotice)
        {
            // Raised before the question opens, so a second press meanwhile asks nothing. Both
            // answers lower it again.
            GameProgress.Instance.ShownCostumeAdNotice.Set(true);
            UIManager.Instance.Push<AreYouSurePopup>()?.InitialSetup(Texts.Of(LocalisationEnum.CostumeAdWatch), () =>
            {
                ResetShowCostumeAdNotice();
                BuyLevel(outfit, new AdvertCostItem(), "AD");
            }, ResetShowCostumeAdNotice);
        }

        // Runs on each branch, also when nothing was bought, and does not wait for the answer to
        // the advert question.
        RunInteractionCallback();
    }

    [Callable]
    public void ButtonEvent_CancelPurchase()
    {
        SetStatus(ready: true);
        RunInteractionCallback();
    }

    [Callable]
    public void AnimEvent_UpdateLevel() => m_OutfitLevelText.Text = Texts.Of(LocalisationEnum.OutfitLevel, $"{Outfit?.Level}");

    [Callable]
    public void AnimEvent_UpdatePower() => m_ScoreText.Text = Texts.Of(LocalisationEnum.Wardrobe_Score, $"{Outfit?.CurrentScoreBoost}");

    [Callable]
    public void AnimEvent_UpdateProgress() => m_LevelProgressSlider.Value = Outfit?.CurrentLevelProgress ?? 0f;

    [Callable]
    public void AnimEvent_UpdateUI()
    {
        // An empty rail or a place outside it leaves the card as it is.
        if (Outfit is not { } outfit)
        {
            return;
        }

        if (m_CostumeRoom != null)
        {
            m_CostumeRoom.SetCostumeTier(outfit.Rarity);
        }

        (m_CostumeNameText.Text, m_RarityText.Text) = (outfit.DisplayName, outfit.RarityName);
        m_WearText.Text = Texts.Of(outfit == CharacterManager.Instance.CurrentCharacter ? LocalisationEnum.Wardrobe_Keep : LocalisationEnum.Wardrobe_Wear);
        Trigger($"Rarity_{RewardGlow.ColourOf(outfit.Rarity)}");
        AnimEvent_UpdateLevel();
        AnimEvent_UpdatePower();
        AnimEvent_UpdateProgress();

        // The icon's parent is switched, so whatever else hangs below it goes away with the icon.
        m_PowerIcon.Transform.Parent!.SceneObject.SetActive(outfit.BoostType != null);
        m_PowerIcon.Sprite = outfit.PowerIcon;
        m_PowerText.Text = outfit.BoostType != null ? BoostManager.Instance.GetBoost(outfit.BoostType)?.BoostDescription ?? "" : "";

        int price = outfit.UpgradeCost;
        // A price of 0 shows no coin and the word for free. At a price of 250 and 200 coins, the
        // coin and "250" are shown, but the last argument is false.
        m_UpgradeButtonSoft.Show(price > 0 ? m_CoinIcon : null, price > 0 ? $"{price}" : Texts.Of(LocalisationEnum.Free), Wallet.CurrencyCoins >= price);
        m_UpgradeButtonAD.SceneObject.SetActive(price != 0 && AdvertsUpgrade);
        SetStatus(outfit.ReadyToLevelUp);

        // An outfit whose highest look is still its default one has nothing to leaf through, so
        // both arrows are disabled.
        bool hasLooks = outfit.DefaultCostume != outfit.CurrentMaxCostume;
        m_IncreaseCostumeButton.Interactable = m_DecreaseCostumeButton.Interactable = hasLooks;
        Trigger(hasLooks ? "ScrollOn" : "ScrollOff", hasLooks ? "ScrollOff" : "ScrollOn");
    }

    /// <summary>
    /// Asked in every frame, so the button follows the advert's readiness without being told of it.
    /// </summary>
    protected override void OnFrame() => m_UpgradeButtonAD.Interactable = AdvertCostItem.IsReady;

    private void BuyLevel(CharacterManager.CharacterData outfit, CostItem cost, string paidWith)
    {
        // The item only carries the price. The level itself is raised by LevelUp when the purchase
        // calls back.
        new StoreItem("OutfitUpgrade", LocalisationEnum.UpgradeOutfit, m_UpgradePicture, null, consumable: true, [cost], [])
            .Purchase(_ => LevelUp(outfit), () => GiveUp(outfit), "CostumeSelectionPopup", save: true);
        // Logged after the call to Purchase whichever callback runs, so it counts attempts and not
        // levels gained.
        KestraneMetrics.LogEventWithParameters("UpgradeCostume", new() { ["UpgradeWith"] = paidWith });
    }

    /// <summary>
    /// Returns the button to its ready state and decides whether the force holds. At a price of
    /// 150, a forced player with 200 coins stays bound, while one with 100 is released.
    /// </summary>
    private void GiveUp(CharacterManager.CharacterData outfit)
    {
        SetStatus(ready: true);

        // Nobody is held to an upgrade that he cannot pay.
        SetForced(m_ForceOutfitUpgrade && Wallet.CurrencyCoins >= outfit.UpgradeCost);
    }

    private void LevelUp(CharacterManager.CharacterData outfit)
    {
        // The card is not refreshed here. Level, score and progress keep their old values until
        // the AnimEvent methods are called.
        outfit.LevelUpOutfit(() => Celebrate(outfit), () => ChangeOutfit(upgrade: true, refresh: false));
        SetStatus(ready: false);
    }

    private void Celebrate(CharacterManager.CharacterData outfit)
    {
        // The upgrade that was demanded has been made, so scrolling and the other buttons come
        // back.
        SetForced(false);
        m_Fanfare.Play(outfit.Rarity);
        m_Confetti.Burst();
        Trigger("PulseSequence");
        if (ShipHubController.Instance != null)
        {
            ShipHubController.Instance.PlayZimblerUpgradeEffect();
        }
    }

    /// <summary>
    /// Sets one trigger of the pair and resets the other, so a pending one cannot undo the new
    /// state later.
    /// </summary>
    private void SetStatus(bool ready) => Trigger(ready ? UpgradeReadyTrigger : ProgressBarTrigger, ready ? ProgressBarTrigger : UpgradeReadyTrigger);

    /// <summary>Nothing while an advert hides the panel: it is set up anew when it shows again.</summary>
    private void Trigger(string trigger, string? opposite = null)
    {
        if (Showing)
        {
            // A trigger without an opposite is reset itself just before it is set, which does no
            // harm.
            m_PopupAnimator.ResetTrigger(opposite ?? trigger);
            m_PopupAnimator.SetTrigger(trigger);
        }
    }
}
