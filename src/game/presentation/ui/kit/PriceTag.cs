using System.Globalization;

namespace Zimbler.Presentation;

/// <summary>What something costs. White on orange, if the player can pay it; red on grey, if not. It also notices when that changes.</summary>
public sealed class PriceTag : Component
{
    [Authored] private CanvasImage m_Icon = null!;
    [Authored] private Label m_Label = null!;
    [Authored] private DisabledLook m_Ground = null!;

    private Func<bool>? m_IsPayable;
    private bool? m_LooksPayable;

    public void Show(Sprite? icon, int amount, bool payable = true) => Show(icon, amount.ToString(CultureInfo.InvariantCulture), payable);

    public void Show(Sprite? icon, string text, bool payable = true) => Show(icon, text, () => payable);

    /// <summary>Without an icon the text stands alone.</summary>
    public void Show(Sprite? icon, string text, Func<bool>? isPayable)
    {
        m_Icon.Sprite = icon;
        m_Icon.SceneObject.SetActive(icon != null);
        m_Label.Text = text;
        m_IsPayable = isPayable;
        OnLateFrame();
    }

    protected override void OnEnable() => OnLateFrame();

    protected override void OnLateFrame()
    {
        bool payable = m_IsPayable?.Invoke() != false;
        if (payable == m_LooksPayable)
        {
            return;
        }

        m_LooksPayable = payable;
        m_Label.Colour = Style.Colour(payable ? "white" : "red");
        m_Label.OutlineColour = Style.Colour(payable ? "ink" : "white");
        m_Ground.IsTooDear = !payable;
    }
}
