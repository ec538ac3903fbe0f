namespace Zimbler.Lifecycle;

/// <summary>Holds the widgets that play puts on the screen outside any panel.</summary>
public sealed class UIGameElements : SceneSingleton<UIGameElements>
{
    [Authored] private Camera m_UICamera = null!;

    private DynamicUIText? m_DynamicScoreText;

    public static DynamicUIText? DynamicScoreText => Instance != null ? Instance.m_DynamicScoreText : null;

    protected override void OnCreate()
    {
        base.OnCreate();
        m_DynamicScoreText = GetComponentInChildren<DynamicUIText>();
        if (m_DynamicScoreText != null)
        {
            m_DynamicScoreText.Setup(m_UICamera);
        }
    }
}
