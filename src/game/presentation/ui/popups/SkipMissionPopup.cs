namespace Zimbler.Presentation;

/// <summary>Asks before a mission is skipped. No road opens it.</summary>
public sealed class SkipMissionPopup : UIPanel
{
    [Authored] private Label m_Text = null!;

    private Quest? m_Quest;
    private Action? m_OkCallback;

    public override void OnPushedToStack()
    {
        (m_Quest, m_OkCallback) = (null, null);
        m_Text.Text = Texts.Of(LocalisationEnum.Missions_SkipMissionConfirm, "0");
    }

    public void Setup(Quest lQuest, Action? lOkCallback) => (m_Quest, m_OkCallback) = (lQuest, lOkCallback);

    [Callable]
    public void OnOkPressed()
    {
        if (PopSelf() && m_Quest != null)
        {
            QuestManager.Instance.SkipQuest(m_Quest);
            m_OkCallback?.Invoke();
        }
    }

    [Callable]
    public void OnCancelPressed() => PopSelf();
}
