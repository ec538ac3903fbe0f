namespace Zimbler.Quests;

/// <summary>The Chef announces his ten winter presents.</summary>
public sealed class ChristmasEventIntroPopup : UIPanel
{
    private Action? m_Callback;

    public void Initialise(Action? callback) => m_Callback = callback;

    [Callable]
    public void ButtonClick_ClosePopup() => PopThen(m_Callback);
}
