/*
 * Opens the box a moment after any four keys have been pressed. OnCreate gives each button its
 * character, the buttons report back through Enter, and the label's text is itself the record of
 * what was typed.
 */
namespace Zimbler.Economy;

/// <summary>A keypad on which every code is the right one.</summary>
public sealed class KeypadLootBoxOpener : LootBoxOpener
{
    private const int CodeLength = 4;
    private const float ThinkingSeconds = 1f;

    [Authored] private Label m_Text = null!;
    [Authored] private Transform m_ButtonParent = null!;

    public void Enter(char key)
    {
        // Presses during the thinking time are dropped, so one full code starts only one routine.
        if (m_Text.Text.Length >= CodeLength)
        {
            return;
        }

        m_Text.Text += key;
        ShowProgress((float)m_Text.Text.Length / CodeLength);
        if (m_Text.Text.Length == CodeLength)
        {
            StartRoutine(ThinkAndOpen());
        }
    }

    protected override void OnCreate()
    {
        List<KeypadOpenerButton> keys = [];
        m_ButtonParent.GetComponentsInChildren(keys, includeInactive: true);
        foreach ((int index, KeypadOpenerButton key) in keys.Index())
        {
            // Numbered in the order found: index 0 becomes '1' and index 8 becomes '9'.
            key.Initialize(this, (char)('1' + index));
        }
    }

    protected override void ShowWaiting()
    {
        base.ShowWaiting();
        m_Text.Text = "";
    }

    private IEnumerator<Wait> ThinkAndOpen()
    {
        yield return Wait.Seconds(ThinkingSeconds);
        Open();
    }
}
