namespace Zimbler.Presentation;

/// <summary>Gives the image beside it another sprite while the control beside it is not interactable.</summary>
public sealed class DisabledLook : Component
{
    [Authored] private Sprite m_Sprite = null!;

    // Authored, so that a copy of a control that is greyed out knows its colour.
    [Authored] private Sprite? m_Usual;

    protected override void OnEnable() => OnLateFrame();

    protected override void OnLateFrame()
    {
        CanvasImage image = GetComponent<CanvasImage>()!;
        m_Usual = image.Sprite != m_Sprite ? image.Sprite : m_Usual;
        image.Sprite = GetComponent<Control>()!.Interactable ? m_Usual : m_Sprite;
    }
}
