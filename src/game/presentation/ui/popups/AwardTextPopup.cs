namespace Zimbler.Presentation;

/// <summary>The banner for a finished sector or world. It leaves by itself.</summary>
public sealed class AwardTextPopup : UIPanel
{
    [Authored] private float m_DurationOnScreen = 2.5f;
    [Authored] private Transform m_PopupImageParent = null!;
    [Authored] private AwardText[] m_AwardTexts = [];

    private float m_CurrentTimeOnScreen;
    private Action? m_Callback;

    public enum AwardTypes
    {
        SectorComplete,
        WorldComplete,
    }

    public override void OnPushedToStack()
    {
        Generic.DestroyChildren(m_PopupImageParent);
        (m_CurrentTimeOnScreen, m_Callback) = (0f, null);
    }

    public void InitialSetup(AwardTypes lPopupImage, Action? lCallback)
    {
        (m_CurrentTimeOnScreen, m_Callback) = (0f, lCallback);
        SetPopupImage(Array.Find(m_AwardTexts, award => award.m_AwardType == lPopupImage).m_AwardImageTemplate);
    }

    public void SetPopupImage(SceneObject? template) => template?.Copy(m_PopupImageParent);

    protected override void OnFrame()
    {
        if ((m_CurrentTimeOnScreen += Time.DeltaTime) >= m_DurationOnScreen)
        {
            PopThen(m_Callback);
        }
    }

    public struct AwardText
    {
        public SceneObject? m_AwardImageTemplate;
        public AwardTypes m_AwardType;
    }
}
