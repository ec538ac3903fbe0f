/*
 * Keeps the index of the chosen skill, gives it to the player controller and shows that skill's
 * level, details and price. ChangeActivatedSkill and a successful UpgradeSkill both end in
 * UpgradeConfig, which fills everything again. Prices and coins are read anew each time and not
 * stored here.
 */
namespace Zimbler.Hub;

// The one place where a skill is chosen and upgraded.
public sealed partial class NavigationHUD
{
    [Authored] private Animator m_AnimatorItemChange = null!;
    [Authored] private CanvasImage[] m_SelectedItemImage = [];
    [Authored] private Label m_LevelText = null!;

    /// <summary>Stands in the upgrade button's place when there is nothing to buy.</summary>
    [Authored] private Label m_SkillDetails = null!;
    [Authored] private Button m_UpgradeButton = null!;

    /// <summary>Takes the click on an upgrade button that is greyed out.</summary>
    [Authored] private SceneObject m_TooDear = null!;
    [Authored] private PriceTag[] m_UpgradeCostText = [];
    [Authored] private Sprite m_CoinSprite = null!;
    [Authored] private SceneObject m_ConfirmUpgradePopUP = null!;
    [Authored] private Label m_UpgradeDetails = null!;
    [Authored] private UIAudioSource m_purchaseAudioClip = null!;
    [Authored] private Confetti m_UpgradeConfetti = null!;

    /// <summary>
    /// Index among the hero's skills, loaded from the saved progress in InitialSetup.
    /// </summary>
    private int activatedSkill;

    private static PlayerController Hero => PlayerController.Instance;

    /// <summary>
    /// A cost of 0 means there is nothing to buy, so it must not pass as affordable.
    /// </summary>
    private static bool CanUpgrade => Hero.UpgradeCost > 0 && Wallet.CurrencyCoins >= Hero.UpgradeCost;

    public void UpgradeConfig()
    {
        // Comes first, because the skill shown below is the one the hero has active.
        Hero.SetActivatedSkill(activatedSkill);
        ZimbleSkill zimbleSkill = Hero.ActivatedSkill;
        m_AnimatorItemChange.SetTrigger("ChangeItem");
        Array.ForEach(m_SelectedItemImage, image => image.Sprite = zimbleSkill.SkillSprite);

        bool forSale = zimbleSkill.UpgradeCost != 0;
        // Skill level 0 reads as 1. A skill with nothing left to buy shows the top level text in
        // place of a number.
        m_LevelText.Text = Texts.Of(LocalisationEnum.Skill_Level, zimbleSkill.Title, forSale ? $"{zimbleSkill.SkillLevel + 1}" : Texts.Of(LocalisationEnum.Skill_TopLevel));
        m_UpgradeDetails.Text = m_SkillDetails.Text = zimbleSkill.Detail;
        m_SkillDetails.SceneObject.SetActive(!forSale);
        m_UpgradeButton.SceneObject.SetActive(forSale);
        ShowUpgradePrice();
    }

    [Callable]
    public void ChangeActivatedSkill(int step)
    {
        activatedSkill += step;
        // Wraps at both ends: with 4 skills, -1 becomes 3 and 4 becomes 0.
        activatedSkill = activatedSkill < 0 ? Hero.SkillQuantity - 1 : activatedSkill >= Hero.SkillQuantity ? 0 : activatedSkill;
        GameProgress.Instance.LastSkillActivated = activatedSkill;
        KestraneSaveFile.Instance.Save();
        UpgradeConfig();
    }

    [Callable]
    public void UpgradeSkill()
    {
        // Closed first, so it is gone whatever comes next. The funds are then tested again: enough
        // buys, too few opens the popup, and a cost of 0 does nothing.
        HideUpgradeConfirmation();
        if (CanUpgrade)
        {
            Hero.UpgradeSkill();
            m_purchaseAudioClip.Play();
            m_UpgradeConfetti.Burst();
            UpgradeConfig();
        }
        else if (Hero.UpgradeCost > 0)
        {
            UIManager.Instance.Push<NoFundsPopup>()?.InitialSetup(new CoinCostItem(Hero.UpgradeCost), null);
        }
    }

    [Callable]
    private void ShowUpgradeConfirmation() => m_ConfirmUpgradePopUP.SetActive(true);

    [Callable]
    private void HideUpgradeConfirmation() => m_ConfirmUpgradePopUP.SetActive(false);

    private void ShowUpgradePrice()
    {
        // The button and the object that catches clicks in its place are opposites, so exactly one
        // of them answers. OnGainedFocus calls this too, as the coins may have changed meanwhile.
        m_UpgradeButton.Interactable = CanUpgrade;
        m_TooDear.SetActive(!CanUpgrade);
        Array.ForEach(m_UpgradeCostText, price => price.Show(m_CoinSprite, Hero.UpgradeCost, CanUpgrade));
    }
}
