using System.Globalization;

namespace Zimbler.Presentation;

/// <summary>An amount beside its icon. It turns red when the player cannot pay it.</summary>
public sealed class PriceTag : Component
{
    [Authored] private CanvasImage m_Icon = null!;
    [Authored] private Label m_Label = null!;
    [Authored] private Colour m_Payable = Colour.White;
    [Authored] private Colour m_TooDear = Colour.White;

    public void Show(Sprite? icon, int amount, bool payable = true) => Show(icon, amount.ToString(CultureInfo.InvariantCulture), payable);

    /// <summary>Without an icon the text stands alone.</summary>
    public void Show(Sprite? icon, string text, bool payable = true)
    {
        m_Icon.Sprite = icon;
        m_Icon.SceneObject.SetActive(icon != null);
        (m_Label.Text, m_Label.Colour) = (text, payable ? m_Payable : m_TooDear);
    }
}
