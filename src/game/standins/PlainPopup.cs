namespace Zimbler.StandIns;

/// <summary>What the popups that stand in for the store's have in common: a line of text and one button.</summary>
public abstract class PlainPopup : UIPanel, IBackButtonHandler
{
    [Authored] private Label m_Message = null!;

    private Action? m_Closed;

    public void OnBack() => Close(m_Closed);

    [Callable]
    public virtual void ButtonEvent_OkButton() => OnBack();

    protected void Say(string text, Action? closed)
    {
        m_Closed = closed;
        m_Message.Text = text;
    }

    protected void Close(Action? then)
    {
        if (PopSelf())
        {
            then?.Invoke();
        }
    }
}
