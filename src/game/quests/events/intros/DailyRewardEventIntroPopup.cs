/*
 * Fills one page from the texts and pictures of the creator that opened it, and starts a
 * countdown. The callback is kept until the button closes the page, and then goes to PopThen.
 */
namespace Zimbler.Quests;

/// <summary>Announces a holiday, and how long it lasts.</summary>
public sealed class DailyRewardEventIntroPopup : UIPanel
{
    [Authored] private Label m_Title = null!;
    [Authored] private Label m_MainText = null!;
    [Authored] private CountdownTimer m_AvailableUntil = null!;
    [Authored] private Label m_Instructions = null!;
    [Authored] private CanvasImage m_MainImage = null!;
    [Authored] private CanvasImage m_GiftIcon = null!;
    [Authored] private Transform m_EffectsParent = null!;

    private Action? m_Callback;

    public void Initialise(EventBase liveEvent, DailyRewardEventIntroUICreator intro, Action? callback)
    {
        (m_Title.Text, m_MainText.Text, m_Instructions.Text) = (intro.TitleText, intro.MainText, intro.Instructions);
        (m_MainImage.Sprite, m_GiftIcon.Sprite, m_Callback) = (intro.MainImage, intro.GiftIcon, callback);
        m_EffectsParent.HoldOnly(intro.EffectsTemplate);

        // A holiday lasts some hours longer than its presents, which must not read as another day.
        TimeSpan presents = TimeSpan.FromDays(liveEvent.RewardCount - liveEvent.CurrentRewardTier);
        m_AvailableUntil.RoundSetTimeUp = true;
        // The shorter of two times is shown, counting one day for each present not yet reached.
        // With 10 presents and tier 3 that is 7 days: 7 days and 6 hours left show as 7 days, but
        // 2 days left show as 2.
        m_AvailableUntil.SetTime(liveEvent.TimeRemaining < presents ? liveEvent.TimeRemaining : presents, Texts.Of(LocalisationEnum.DailyEventTimeText));
    }

    [Callable]
    public void ButtonClick_ClosePopup() => PopThen(m_Callback);
}
