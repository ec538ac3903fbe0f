namespace Zimbler.Presentation;

/// <summary>A note that stays up until whoever pushed it takes it off.</summary>
public sealed class MessageBoardPopup : UIPanel
{
    [Authored] private Label m_MessageBoardText = null!;

    public void UpdateMessageBoard(string text) => m_MessageBoardText.Text = text;
}
