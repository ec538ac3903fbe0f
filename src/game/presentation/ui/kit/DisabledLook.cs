namespace Zimbler.Presentation;

/// <summary>Gives the image beside it another sprite while the control beside it is not interactable, or asks for more than the player has.</summary>
public sealed class DisabledLook : Component
{
    [Authored] private Sprite m_Sprite = null!;

    // Authored, so that a copy of a control that is greyed out knows its colour.
    [Authored] private Sprite? m_Usual;

    private bool m_IsTooDear;

    /// <summary>It can be clicked all the same: that is answered with a way to pay.</summary>
    public bool IsTooDear
    {
        set
        {
            m_IsTooDear = value;
            OnLateFrame();
        }
    }

    protected override void OnEnable() => OnLateFrame();

    protected override void OnLateFrame()
    {
        CanvasImage image = GetComponent<CanvasImage>()!;
        m_Usual = image.Sprite != m_Sprite ? image.Sprite : m_Usual;
        image.Sprite = m_IsTooDear || GetComponent<Control>() is { Interactable: false } ? m_Sprite : m_Usual;
    }
}
