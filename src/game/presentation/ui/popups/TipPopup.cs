namespace Zimbler.Presentation;

/// <summary>A line of advice beside the track, which leaves by itself.</summary>
public sealed class TipPopup : UIPanel
{
    [Authored] private float m_TimeToHide = 3f;
    [Authored] private Label m_Text = null!;

    private float m_Count;

    public override void OnPushedToStack() => m_Count = m_TimeToHide;

    public void Setup(string text) => m_Text.Text = text;

    protected override void OnFrame()
    {
        if ((m_Count -= Time.DeltaTime) <= 0f)
        {
            PopSelf();
        }
    }
}
