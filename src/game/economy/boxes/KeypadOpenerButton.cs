/*
 * Passes its character to the keypad on each press, and does nothing until Initialize has given it
 * both keypad and character.
 */
namespace Zimbler.Economy;

/// <summary>One key of a safe.</summary>
public sealed class KeypadOpenerButton : Component
{
    [Authored] private Label m_Text = null!;

    private KeypadLootBoxOpener? m_BoxOpener;
    private char m_Char;

    public void Initialize(KeypadLootBoxOpener opener, char character) => (m_BoxOpener, m_Char, m_Text.Text) = (opener, character, $"{character}");

    [Callable]
    private void Press() => m_BoxOpener?.Enter(m_Char);
}
