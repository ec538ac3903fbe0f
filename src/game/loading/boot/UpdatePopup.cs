namespace Zimbler.Loading;

/// <summary>Says that this version is too old. It lies on the loading screen, not on the stack, and never closes.</summary>
public sealed class UpdatePopup : UIPanel
{
    [Authored] private SceneObject m_UpdateButton = null!;

    private string? m_UpdateURL;

    /// <summary>Without a link there is no button.</summary>
    public void InitialSetup(string? updateURL)
    {
        m_UpdateURL = updateURL;
        m_UpdateButton.SetActive(!string.IsNullOrEmpty(updateURL));
    }

    [Callable]
    public void ButtonEvent_UpdateButton()
    {
        if (!string.IsNullOrEmpty(m_UpdateURL))
        {
            Application.OpenLink(m_UpdateURL);
        }
    }
}
