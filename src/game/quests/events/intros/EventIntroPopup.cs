/*
 * Leads through a list of pages, each a text and a picture with the same index. InitialSetup
 * stores the lists and shows page 0; each click on the button then moves one page on, and after
 * the last text closes the popup with the callback.
 */
namespace Zimbler.Quests;

/// <summary>A guest says, page by page, what he counts and what there is to win.</summary>
public sealed class EventIntroPopup : UIPanel
{
    [Authored] private Label m_TitleText = null!;
    [Authored] private Label m_MainText = null!;
    [Authored] private Transform m_ImageParent = null!;
    [Authored] private Label? m_PageText;

    private EventBase m_Event = null!;
    private string[] m_PageMainTexts = [];
    private SceneObject[] m_PageImageTemplates = [];
    private int m_CurrentPage;
    private Action? m_Callback;

    public void InitialSetup(EventBase liveEvent, string[]? texts, SceneObject[] images, Action? callback)
    {
        m_Event = liveEvent;
        m_PageMainTexts = texts ?? [];
        m_PageImageTemplates = images;
        m_Callback = callback;
        m_CurrentPage = 0;
        SetTitleText(liveEvent.EventName);
        // Must come last, because it reads the page number, both lists and the event from the
        // fields set above.
        SetupCurrentPage();
    }

    public void SetTitleText(string text) => m_TitleText.Text = text;

    public void SetMainText(string text) => m_MainText.Text = text;

    public void SetupCurrentPage()
    {
        // A page without a text or a picture of its own gets an empty one instead of failing.
        SetMainText(m_PageMainTexts.ElementAtOrDefault(m_CurrentPage) ?? "");
        m_PageText?.Text = $"{m_CurrentPage + 1}/{m_PageMainTexts.Length}";
        m_ImageParent.HoldOnly(m_PageImageTemplates.ElementAtOrDefault(m_CurrentPage))?.GetComponent<EventCostumeImages>()?.InitialSetup(m_Event);
    }

    [Callable]
    public void ButtonEvent_ContinueButton()
    {
        // The texts alone decide how many pages there are: with three, the third click closes.
        // Pictures beyond them are not reached.
        if (++m_CurrentPage < m_PageMainTexts.Length)
        {
            SetupCurrentPage();
        }
        else
        {
            PopThen(m_Callback);
        }
    }
}
