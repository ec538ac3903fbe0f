/*
 * Keeps a mode and two counts, and draws the head of the list from them. Both SetMode and
 * SetProgress redraw at once, so after a change of mode the old counts show until SetProgress
 * follows.
 */
namespace Zimbler.Quests;

/// <summary>The head of the quest list: how many of the sector's missions, or of its bonus missions, are collected.</summary>
public sealed class QuestProgressPopup : Component
{
    [Authored] private Label m_ProgressText = null!;
    [Authored] private Slider m_ProgressBar = null!;

    /// <summary>One for each sector of a planet.</summary>
    [Authored] private Sprite[] m_NormalQuestsIcon = [];
    [Authored] private Sprite m_BonusQuestsIcon = null!;
    [Authored] private CanvasImage m_QuestIconImage = null!;

    private bool m_IsBonusQuests;
    private int m_CompletedQuests;
    private int m_TotalQuests;

    public string CountLine =>
        Texts.Of(m_IsBonusQuests ? LocalisationEnum.NumberOfBonusMissions : LocalisationEnum.NumberOfMissions, $"{m_CompletedQuests}", $"{m_TotalQuests}");

    /// <summary>
    /// An index outside the array takes the nearest icon: with three icons, 5 gives the last and -1
    /// the first.
    /// </summary>
    public void SetAsNormalQuests(int sectorIndex) => SetMode(bonus: false, m_NormalQuestsIcon[Maths.Clamp(sectorIndex, 0, m_NormalQuestsIcon.Length - 1)]);

    public void SetAsBonusQuests() => SetMode(bonus: true, m_BonusQuestsIcon);

    public void SetProgress(int done, int total)
    {
        (m_CompletedQuests, m_TotalQuests) = (done, total);
        Refresh();
    }

    public void Refresh()
    {
        m_ProgressText.Text = CountLine;
        // A total of zero shows a full bar and avoids the division. The cast keeps the fraction: 1
        // of 2 gives 0.5, not 0.
        m_ProgressBar.Value = m_TotalQuests > 0 ? (float)m_CompletedQuests / m_TotalQuests : 1f;
    }

    private void SetMode(bool bonus, Sprite icon)
    {
        (m_IsBonusQuests, m_QuestIconImage.Sprite) = (bonus, icon);
        Refresh();
    }
}
