/*
 * Shows one prize tier as a card with a locked or unlocked picture. EventRewardsPopup initialises
 * it, then drives Progress and MarkAsUnlocked while the tier fills.
 */
namespace Zimbler.Quests;

/// <summary>One tier's card in an event's prize list.</summary>
public sealed class EventPrizeTemplate : Component
{
    [Authored] private SceneObject m_LockedPrize = null!;
    [Authored] private SceneObject m_UnlockedPrize = null!;
    [Authored] private StorePicture m_PrizeIconParent = null!;
    [Authored] private Label m_PrizeNumberText = null!;
    [Authored] private Label m_PrizeNameText = null!;
    [Authored] private Slider m_ProgressBar = null!;

    /// <summary>From 0 to 1.</summary>
    public float Progress
    {
        get => m_ProgressBar.Value;
        set => m_ProgressBar.Value = value;
    }

    public void Initialise(int percent, int number, SceneObject? icon, StoreItem? prize)
    {
        // A full tier that is still to be celebrated arrives as 50, so it stays locked until
        // MarkAsUnlocked.
        ShowUnlocked(percent == 100);
        Progress = percent / 100f;
        m_PrizeIconParent.Show(icon);
        m_PrizeNumberText.SetNumber(number);
        // Only a single reward of more than one shows its count; otherwise the item's name is
        // used, or nothing without a prize.
        m_PrizeNameText.Text = prize?.Rewards is [{ GetRewardAmount: > 1 } many] ? many.CountText : prize?.ItemScreenName ?? "";
    }

    public void MarkAsUnlocked() => ShowUnlocked(true);

    private void ShowUnlocked(bool unlocked)
    {
        m_LockedPrize.SetActive(!unlocked);
        m_UnlockedPrize.SetActive(unlocked);
    }
}
