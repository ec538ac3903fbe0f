/*
 * Fills its labels and picture from one bean in InitialSetup, and keeps the callback that the OK
 * button hands to PopThen.
 */
namespace Zimbler.Economy;

/// <summary>Tells where a kind of bean is found, and what it is good for.</summary>
public sealed class InventoryPopup : UIPanel
{
    [Authored] private Label m_Title = null!;
    [Authored] private CanvasImage m_Picture = null!;
    [Authored] private Label m_Location = null!;
    [Authored] private Label m_Use = null!;

    private Action? m_ButtonCallback;

    public void InitialSetup(CurrencyBType bean, Action? callback)
    {
        m_ButtonCallback = callback;
        m_Title.Text = bean.LocalisedName + ":";
        // A bean without a picture keeps the sprite that the popup already shows.
        m_Picture.Sprite = bean.UIImage ?? m_Picture.Sprite;
        m_Location.Text = bean.LocalisedLocation;
        m_Use.Text = bean.LocalisedUse;
    }

    [Callable]
    public void ButtonEvent_OkButton() => PopThen(m_ButtonCallback);
}
