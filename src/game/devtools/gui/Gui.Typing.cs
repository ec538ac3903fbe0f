/*
 * Draws the text field and passes key and letter events on to ImGui's input queue. `TakesKeys`
 * tells whether a field was active in the latest pass: `TextField` raises it, and `Rest` lowers it
 * before each new one.
 */
using ImGuiNET;

namespace Zimbler.DevTools;

// The text field, and the keys that it takes from the game while it is written in.
public sealed partial class Gui
{
    private const uint MostLetters = 64;

    private readonly HashSet<ImGuiKey> m_HeldKeys = [];

    public bool TakesKeys { get; private set; }

    /// <summary>The name does not show. Answers the text as it is now.</summary>
    public string TextField(string name, string text, float width = 0f)
    {
        // Every field has the label "##field", so this id, made from owner and position, is what
        // tells them apart.
        ImGui.PushID(NextId());
        ImGui.SetNextItemWidth(Pixels(width, 0f).X);
        ImGui.PushStyleVar(ImGuiStyleVar.FramePadding, new Vector2(Margin, Margin / 2f) * Scale);
        ImGui.PushStyleVar(ImGuiStyleVar.FrameRounding, Rounding * Scale);
        ImGui.PushStyleColor(ImGuiCol.FrameBg, Packed(m_Ink));
        ImGui.InputText("##field", ref text, MostLetters);
        // Or-ed, so that an inactive field drawn later does not undo an active one.
        TakesKeys |= ImGui.IsItemActive();
        ImGui.PopStyleColor();
        ImGui.PopStyleVar(2);
        ImGui.PopID();
        Note(name, LastItem(), Colour.Clear);
        return text;
    }

    public void SetKey(Key key, bool held)
    {
        ImGuiKey known = key switch
        {
            Key.Backspace => ImGuiKey.Backspace,
            Key.Delete => ImGuiKey.Delete,
            Key.Left => ImGuiKey.LeftArrow,
            Key.Right => ImGuiKey.RightArrow,
            Key.Home => ImGuiKey.Home,
            Key.End => ImGuiKey.End,
            Key.Enter or Key.KeypadEnter => ImGuiKey.Enter,
            Key.Escape => ImGuiKey.Escape,
            _ => ImGuiKey.None,
        };
        // `Add` and `Remove` answer false when nothing changes, so a repeated press queues no
        // second event. Both Enter keys share one entry: with both down, releasing either reports
        // Enter as up.
        if (known != ImGuiKey.None && (held ? m_HeldKeys.Add(known) : m_HeldKeys.Remove(known)))
        {
            ImGui.GetIO().AddKeyEvent(known, held);
        }
    }

    public void Type(char letter) => ImGui.GetIO().AddInputCharacter(letter);
}
