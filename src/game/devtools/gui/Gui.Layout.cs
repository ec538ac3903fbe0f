using ImGuiNET;

namespace Zimbler.DevTools;

// Windows, lists and the places of things. Each control starts a new row unless Beside() comes before it.
public sealed partial class Gui
{
    private const float Rounding = 5f;

    private const ImGuiWindowFlags Plain = ImGuiWindowFlags.NoDecoration | ImGuiWindowFlags.NoMove
        | ImGuiWindowFlags.NoScrollWithMouse | ImGuiWindowFlags.NoSavedSettings | ImGuiWindowFlags.NoNav;

    private (int Owner, int Count) m_Id;

    /// <summary>What is left of the row.</summary>
    public float Width => ImGui.GetContentRegionAvail().X / Scale;

    /// <summary>How far the rows so far reach down their window or list.</summary>
    public float Bottom => ImGui.GetCursorPosY() / Scale;

    /// <summary>The area counts from the top left. What is drawn until the scope ends lies in the window.</summary>
    public Scope Window(string id, Rect area)
    {
        Vector2 corner = Vector2.Round(area.Min * Scale), size = Vector2.Round(area.Size * Scale);
        ImGui.SetNextWindowPos(corner);
        ImGui.SetNextWindowSize(size);
        ImGui.Begin(id, Plain);
        m_Windows.Add(Flipped(Rect.FromMinMax(corner, corner + size)));
        Identify(0);
        return new Scope(ImGui.End);
    }

    /// <summary>A list that fills the rest of its window. Each id keeps a scroll position of its own.</summary>
    public Scope Scroll(string id, bool toTop = false)
    {
        ImGui.BeginChild(id, Vector2.Zero, false, ImGuiWindowFlags.NoMove | ImGuiWindowFlags.NoNav);
        if (toTop)
        {
            ImGui.SetScrollY(0f);
        }

        return new Scope(ImGui.EndChild);
    }

    /// <summary>The controls that follow belong to this owner, so a press stays with them when their list changes.</summary>
    public void Identify(int owner) => m_Id = (owner, 0);

    public Gui Beside()
    {
        ImGui.SameLine();
        return this;
    }

    public Gui Indent(float width)
    {
        ImGui.Dummy(new Vector2(width * Scale, 0f));
        return Beside();
    }

    public void Gap(float height) => ImGui.Dummy(new Vector2(0f, height * Scale));

    /// <summary>Leaves a gap of this height, and answers true, if nothing of it would show.</summary>
    public bool Skips(float height)
    {
        bool hidden = height > 0f && !ImGui.IsRectVisible(new Vector2(1f, height * Scale));
        if (hidden)
        {
            Gap(height);
        }

        return hidden;
    }

    private static Rect Flipped(Rect pixels) => pixels with { Y = Screen.Height - pixels.Max.Y };

    private static Rect LastItem() => Rect.FromMinMax(ImGui.GetItemRectMin(), ImGui.GetItemRectMax());

    private static uint Packed(Colour colour) => ImGui.ColorConvertFloat4ToU32(colour.ToVector());

    private Vector2 Pixels(float width, float height) =>
        Vector2.Max(Vector2.One, Vector2.Round(new Vector2(width > 0f ? width : Width, height) * Scale));

    private int NextId() => HashCode.Combine(m_Id.Owner, m_Id.Count++);

    private Rect Reserve(float width, float height)
    {
        ImGui.Dummy(Pixels(width, height));
        return LastItem();
    }

    private bool ReserveButton(float width, float height, out Rect area)
    {
        ImGui.PushID(NextId());
        bool pressed = ImGui.InvisibleButton("control", Pixels(width, height));
        ImGui.PopID();
        area = LastItem();
        return pressed;
    }

    private void Note(string label, Rect area, Colour colour)
    {
        ImDrawListPtr list = ImGui.GetWindowDrawList();
        m_Controls.Add(new GuiControl(label, Flipped(area.Intersection(Rect.FromMinMax(list.GetClipRectMin(), list.GetClipRectMax()))), colour));
    }

    private void Fill(Rect area, Colour colour, float inset = 0f, float rounding = Rounding)
    {
        var edge = new Vector2(MathF.Round(inset * Scale));
        ImGui.GetWindowDrawList().AddRectFilled(area.Min + edge, area.Max - edge, Packed(colour), rounding * Scale);
    }

    /// <summary>Centred unless a margin is given.</summary>
    private void Write(string text, Rect area, Colour colour, float? margin = null)
    {
        Note(text, area, colour);
        if (text.Length > 0 && ImGui.IsRectVisible(area.Min, area.Max))
        {
            Vector2 spare = Vector2.Max(Vector2.Zero, area.Size - ImGui.CalcTextSize(text)) / 2f;
            ImDrawListPtr list = ImGui.GetWindowDrawList();
            list.PushClipRect(area.Min, area.Max, true);
            list.AddText(Vector2.Round(area.Min + new Vector2(margin * Scale ?? spare.X, spare.Y)), Packed(colour), text);
            list.PopClipRect();
        }
    }

    /// <summary>Ends a window or a list also when its drawing throws; left open, it would end the process.</summary>
    public readonly struct Scope(Action end) : IDisposable
    {
        public void Dispose() => end();
    }
}
