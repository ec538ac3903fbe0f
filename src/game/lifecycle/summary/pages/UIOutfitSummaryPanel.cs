/*
 * Gives OutfitSummaryState the animator, bar and duration it works with, and passes a skip on to
 * the bar.
 */
namespace Zimbler.Lifecycle;

/// <summary>The page of the outfit's experience. Its step brings it in.</summary>
public sealed class UIOutfitSummaryPanel : LevelSummaryUIPanel
{
    [Authored] private Animator m_OutfitAnimator = null!;
    [Authored] private OutfitLevelupBar m_OutfitLevelUpBar = null!;
    [Authored] private float m_TotalStateTime;

    public Animator OutfitAnimator => m_OutfitAnimator;

    public OutfitLevelupBar OutfitLevelUpBar => m_OutfitLevelUpBar;

    public float TotalStateTime => m_TotalStateTime;

    /// <summary>
    /// Sets no Enter trigger, since OutfitSummaryState drives OutfitAnimator itself.
    /// </summary>
    public override void Enter()
    {
    }

    public override void Skip()
    {
        base.Skip();
        m_OutfitLevelUpBar.Skip();
    }
}
