/*
 * Hands a press to the panel, which unmarks the other rows and sets the player's scheme, and then
 * colours its own label. Initialize must come first, because Select needs the panel and the scheme
 * it stands for.
 */
namespace Zimbler.DevTools;

/// <summary>The tuning panel's row for one control scheme.</summary>
public sealed class DebugMovementSwitchSelection : Component
{
    private static readonly Colour s_Chosen = new(1f, 1f, 0.7f);

    [Authored] private Label m_Text = null!;

    private DebugMovementSwitchUI m_Controller = null!;

    public PlayerController.eControlMethod ControlType { get; private set; }

    public void Initialize(DebugMovementSwitchUI panel, PlayerController.eControlMethod method)
    {
        (m_Controller, ControlType) = (panel, method);
        m_Text.Text = Name = method.ToString();
    }

    [Callable]
    public void Select()
    {
        m_Controller.Select(ControlType);
        m_Text.Colour = s_Chosen;
    }

    public void DeSelect() => m_Text.Colour = Colour.Black;
}
