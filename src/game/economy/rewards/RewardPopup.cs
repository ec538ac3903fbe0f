/*
 * Shows a received reward, keeps it on screen for a short while and then runs the caller's
 * callback on dismissal. OnPushedToStack resets the panel, so an InitialSetup must follow it; each
 * overload sets the picture and passes a reward on to Show. OnFrame counts m_InputDelay down and
 * then unlocks the OK button. If the reward allows it, ButtonClick_AdDoubler buys a second copy
 * for an advert, after which ShowDoubled starts the wait again and counts the amount up.
 */
namespace Zimbler.Economy;

/// <summary>Tells the player what he has just received. It gives nothing, but for the second copy that an advert pays for.</summary>
public sealed class RewardPopup : UIPanel, IBackButtonHandler
{
    /// <summary>Seconds for which a reward stays before it can be clicked away.</summary>
    public const float InputDelay = 2f;

    private const float CountUpSeconds = 1.5f;

    [Authored] private Label m_RewardName = null!;
    [Authored] private Label m_Description = null!;
    [Authored] private StorePicture m_RewardIconParent = null!;
    [Authored] private OutfitLevelupBar m_OutfitLevelupBar = null!;
    [Authored] private SceneObjectGroup m_OutfitOnlyObjects = null!;
    [Authored] private Button m_DoubleRewardButton = null!;
    [Authored] private Animator m_StellarAnimator = null!;
    [Authored] private SceneObject m_OkButton = null!;
    [Authored] private Fanfare m_Fanfare = null!;
    [Authored] private UIAudioSource m_CountSound = null!;
    [Authored] private Confetti m_Confetti = null!;

    private Action? m_ButtonCallback;
    private float m_InputDelay;
    private bool m_AllowAdDoubler;
    private RewardItem? m_Reward;
    private bool m_AllowInput;
    private bool m_Celebrated;

    /// <summary>
    /// Keeps the flag and the button's visibility in step, so assign this property and not the
    /// field. AllowAdDoubler works the same way.
    /// </summary>
    private bool AllowInput { set => m_OkButton.SetActive(m_AllowInput = value); }

    private bool AllowAdDoubler { set => m_DoubleRewardButton.SceneObject.SetActive(m_AllowAdDoubler = value); }

    /// <summary>Shows the item's first reward.</summary>
    public void InitialSetup(StoreItem item, Action? callback)
    {
        if (item.Rewards is [{ } reward, ..])
        {
            m_RewardIconParent.Show(item);
            // The picture flag only decides whether Show logs a missing image; the reward is
            // presented either way.
            Show(reward, item.Get2DTemplatePath != null || reward.SpriteTemplatePath?.Template != null, callback);
        }
        else
        {
            Logger.Error("No reward items in for this store item");
            // The callback is kept even without a reward, so that pressing OK still takes the
            // caller to its next step.
            m_ButtonCallback = callback;
        }
    }

    public void InitialSetup(RewardItem reward, Action? callback)
    {
        m_RewardIconParent.Show(reward);
        Show(reward, reward.SpriteTemplatePath?.Template != null, callback);
    }

    public void InitialSetup(RewardItem reward, Sprite sprite, Action? callback)
    {
        m_RewardIconParent.Show(template: null, sprite);
        Show(reward, hasPicture: true, callback);
    }

    public override void OnPushedToStack()
    {
        m_RewardIconParent.Clear();
        (m_RewardName.Text, m_Reward, m_ButtonCallback) = ("", null, null);
        m_Description.ShowDescription(null);
        m_OutfitOnlyObjects.SetActive(false);
        m_InputDelay = InputDelay;
        AllowInput = AllowAdDoubler = m_Celebrated = false;
    }

    public override void OnShow()
    {
        if (m_AllowAdDoubler)
        {
            m_StellarAnimator.SetTrigger("Play");
        }

        // Celebrates once for each push, however often OnShow runs, and not at all when there is
        // no reward.
        if (!m_Celebrated && m_Reward != null)
        {
            m_Celebrated = true;
            m_Confetti.Burst();
            m_Fanfare.Play(m_Reward.Rarity);
        }
    }

    public void OnBack() => ButtonEvent_OkButton();

    [Callable]
    public void ButtonEvent_OkButton()
    {
        // Read before the pop, so that a reset of the panel could not lose it.
        Action? callback = m_ButtonCallback;
        // The back button also comes this way, so the wait holds for it too. The callback runs
        // only if the panel was really popped.
        if (m_AllowInput && PopSelf())
        {
            if (LivesManager.Instance.IsAdReward)
            {
                LivesManager.Instance.AdLivesOverSeen();
            }

            callback?.Invoke();
        }
    }

    [Callable]
    public void ButtonClick_AdDoubler()
    {
        if (m_AllowAdDoubler && QzAdManager.Instance.AdReady && m_Reward is { } reward)
        {
            // Both buttons go before the purchase starts, so the panel can't be dismissed and the
            // advert can't be asked for twice.
            AllowInput = AllowAdDoubler = false;
            // A wait still running would make OnFrame unlock the OK button in the middle of the
            // advert.
            m_InputDelay = 0f;
            // A store item made for this one purchase, with an advert as its cost and the same
            // reward inside, sends the second copy through the usual purchase and save. If it
            // fails, only the OK button returns; the doubler stays off.
            new StoreItem("DoubleReward", LocalisationEnum.DoubleReward, null, null, consumable: true, [new AdvertCostItem()], [reward])
                .Purchase(_ => ShowDoubled(reward), () => AllowInput = true, "RewardPopup", save: true);
        }
    }

    protected override void OnFrame()
    {
        m_DoubleRewardButton.Interactable = m_AllowAdDoubler && QzAdManager.Instance.AdReady;
        if (m_InputDelay > 0f)
        {
            // Real time: a reward may be shown while the game stands still.
            m_InputDelay = MathF.Max(m_InputDelay - Time.UnscaledDeltaTime, 0f);
            // The branch is skipped once the wait is 0, so input is unlocked in a single frame and
            // not forced on again later.
            AllowInput = m_InputDelay == 0f;
        }
    }

    private void Show(RewardItem reward, bool hasPicture, Action? callback)
    {
        (m_Reward, m_ButtonCallback) = (reward, callback);
        m_RewardName.Text = reward.ItemScreenNameWithAmount;
        m_Description.ShowDescription(reward);
        AllowAdDoubler = reward.AllowAdDoubler;
        if (reward is ZimbleCharacterRewardItem { CharacterData: { } outfit })
        {
            m_OutfitOnlyObjects.SetActive(true);
            // The bar starts where it stood before this copy and waits a second. AddToBarXP must
            // come second, since Setup resets the target.
            m_OutfitLevelupBar.Setup(outfit, XPBarFill.BeforeDuplicate(outfit), delay: 1f);
            m_OutfitLevelupBar.AddToBarXP(outfit.CurrentLevelProgress);
        }

        if (!hasPicture)
        {
            Logger.Error($"Can't find resource for 2D image of {reward.Name}");
        }
    }

    /// <summary>
    /// Restarting the wait is what unlocks the OK button again, through OnFrame. Clearing the
    /// reward rules out another doubling. The second copy has already been given, so an inactive
    /// panel merely skips the count.
    /// </summary>
    private void ShowDoubled(RewardItem reward)
    {
        (m_InputDelay, m_Reward) = (InputDelay, null);
        if (IsActiveAndEnabled)
        {
            StartRoutine(CountUp(reward.ItemScreenNameWithAmountFormatting, reward.GetRewardAmount));
        }
    }

    /// <summary>
    /// Counts from the single amount to the double in CountUpSeconds. For 50 it adds about 33.3 a
    /// second, so after 0.6 seconds the label reads 70, and it ends at 100.
    /// </summary>
    private IEnumerator<Wait> CountUp(string format, int amount)
    {
        m_CountSound.Play();
        for (float added = 0f; added < amount;)
        {
            yield return Wait.EndOfFrame;
            added += amount / CountUpSeconds * Time.UnscaledDeltaTime;
            // The last step can overshoot, so the added part is capped at the amount.
            m_RewardName.Text = format.Replace("{0}", $"{amount + Math.Min((int)added, amount)}");
        }

        m_Confetti.Burst();
    }
}
