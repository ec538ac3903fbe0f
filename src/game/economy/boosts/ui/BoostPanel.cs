/*
 * Shared base for boost popups: subclasses call Describe to fill in name, text and picture, and
 * inherit the button handler that closes them.
 */
namespace Zimbler.Economy;

/// <summary>A popup that tells what a boost is.</summary>
public abstract class BoostPanel : UIPanel
{
    [Authored] private Label m_BoostNameText = null!;
    [Authored] private Label m_BoostDescription = null!;
    [Authored] private CanvasImage m_BoostImage = null!;

    [Callable]
    public void ButtonEvent_DismissPopup() => PopSelf();

    protected void Describe(BoostBase boost)
    {
        m_BoostNameText.Text = boost.BoostName;
        m_BoostDescription.Text = boost.BoostDescription;
        m_BoostImage.Sprite = boost.BoostSprite;
    }
}
