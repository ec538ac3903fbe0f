using ImGuiNET;

namespace Zimbler.DevTools;

public sealed partial class Gui
{
    public const float LineHeight = 20f;

    private const float Margin = 6f;

    // ImGui measures a font from its highest to its lowest point, which in this one is so many ems.
    private const float HeightOfEm = 1.362f;

    private (uint Window, Vector2 Offset)? m_Grip;

    public void Label(string text, float width = 0f, float height = LineHeight, Colour? colour = null) =>
        Write(text, Reserve(width, height), colour ?? Colour.White, width is > 0f and < 40f ? null : Margin);

    /// <summary>Text that wraps. A click copies it.</summary>
    public void Paragraph(string text, Colour? colour = null, float width = 0f)
    {
        float end = ImGui.GetCursorPosX() + Pixels(width, 0f).X;
        Indent(Margin);
        ImGui.PushTextWrapPos(end - Margin * Scale);
        ImGui.PushStyleColor(ImGuiCol.Text, Packed(colour ?? Colour.White));
        ImGui.TextUnformatted(text.Length > 0 ? text : " ");
        ImGui.PopStyleColor();
        ImGui.PopTextWrapPos();
        Note(text, LastItem(), colour ?? Colour.White);
        if (ImGui.IsItemClicked())
        {
            Application.Clipboard = text;
        }

        ImGui.SameLine(end);
        ImGui.Dummy(new Vector2(0f, LineHeight * Scale));
    }

    public void Line() => Fill(Reserve(0f, 2f), m_Ink, rounding: 0f);

    public bool Button(string label, float width = 0f, float height = 32f, bool enabled = true, bool chosen = false)
    {
        bool pressed = ReserveButton(width, height, out Rect area);
        Fill(area, !enabled ? m_Ink : Lit(chosen ? m_Orange : m_Teal), inset: 1.5f);
        Write(label, area, Colour.White.WithAlpha(enabled ? 1f : 0.4f));
        return pressed && enabled;
    }

    /// <summary>A text that can be pressed, and looks like any other.</summary>
    public bool PressableLabel(string text, float width, float height, Colour colour)
    {
        bool pressed = ReserveButton(width, height, out Rect area);
        Write(text, area, colour);
        return pressed;
    }

    /// <summary>Answers whether it was flipped.</summary>
    public bool Toggle(string label, ref bool on, float width = 0f, float height = 24f, Colour? colour = null)
    {
        bool flipped = ReserveButton(width, height, out Rect area);
        on ^= flipped;
        var box = new Rect(area.X + Margin * Scale, area.Centre.Y - 8f * Scale, 16f * Scale, 16f * Scale);
        Fill(box, Lit(m_Teal), rounding: 4f);
        Fill(box, on ? m_Orange : Backdrop, inset: 2f, rounding: 3f);
        Write(label, area, colour ?? Colour.White, margin: 28f);
        return flipped;
    }

    /// <summary>One of several, side by side. Answers whether another was chosen.</summary>
    public bool Toolbar(ReadOnlySpan<string> labels, ref int chosen, float height = 32f)
    {
        int before = chosen;
        for (int i = 0; i < labels.Length; i++)
        {
            Gui row = i > 0 ? Beside() : this;
            bool pressed = row.ReserveButton(Width / (labels.Length - i), height, out Rect area);
            Fill(area, Lit(i == before ? m_Orange : m_Ink), inset: 1.5f);
            Write(labels[i], area, Colour.White);
            chosen = pressed ? i : chosen;
        }

        return chosen != before;
    }

    /// <summary>The name does not show. Answers whether the value was moved.</summary>
    public bool Slider(string name, ref float value, float min, float max, float width = 0f, float height = 24f)
    {
        ReserveButton(width, height, out Rect area);
        Note(name, area, Colour.Clear);
        float before = value, knob = 8f * Scale, left = area.X + knob + Margin * Scale, length = MathF.Max(1f, area.Width - 2f * (left - area.X));
        bool held = ImGui.IsItemActive() && ImGui.IsMousePosValid();
        value = held ? float.Lerp(min, max, Maths.Clamp01((ImGui.GetMousePos().X - left) / length)) : value;
        float share = (value - min) / (max - min);
        Fill(new Rect(left, area.Centre.Y - 2f * Scale, length, 4f * Scale), m_Teal);
        var centre = new Vector2(left + length * (float.IsFinite(share) ? Maths.Clamp01(share) : 0f), area.Centre.Y);
        ImGui.GetWindowDrawList().AddCircleFilled(centre, knob, Packed(Lit(m_Orange)));
        return held && value != before;
    }

    /// <summary>The middle of a title bar.</summary>
    public void Title(string text, float width, float height)
    {
        Rect area = Reserve(width, height);
        Fill(area, m_Ink, inset: 1.5f);
        Write(text, area, Colour.White);
    }

    /// <summary>To be called last in a window. Held anywhere but on a control, its corner follows the mouse.</summary>
    public void Drag(ref Vector2 corner)
    {
        uint window = ImGui.GetID("grip");
        if (!ImGui.IsMouseDown(ImGuiMouseButton.Left) || !ImGui.IsMousePosValid())
        {
            m_Grip = null;
        }
        else if (ImGui.IsMouseClicked(ImGuiMouseButton.Left) && ImGui.IsWindowHovered(ImGuiHoveredFlags.ChildWindows) && !ImGui.IsAnyItemActive())
        {
            m_Grip = (window, ImGui.GetMousePos() / Scale - corner);
        }
        else if (m_Grip is { } grip && grip.Window == window)
        {
            corner = ImGui.GetMousePos() / Scale - grip.Offset;
        }
    }

    /// <summary>A straight line under all windows, in pixels from the top left.</summary>
    public void Stroke(Vector2 from, Vector2 to, Colour colour, float width) => ImGui.GetBackgroundDrawList().AddLine(from, to, Packed(colour), width);

    /// <summary>Upright bars, each as high as its share of the band.</summary>
    public void Bars(ReadOnlySpan<float> shares, float barWidth, float height)
    {
        Rect band = Reserve(0f, height);
        float step = barWidth * Scale, left = band.Centre.X - step * shares.Length / 2f;
        for (int i = 0; i < shares.Length; i++)
        {
            float tall = MathF.Max(1f, band.Height * shares[i]);
            Fill(new Rect(MathF.Round(left + i * step), band.Max.Y - tall, MathF.Max(1f, MathF.Round(step) - 1f), tall), m_Orange, rounding: 0f);
        }
    }

    /// <summary>Lies at a place in the window, and takes no room.</summary>
    public void Picture(Texture texture, Rect area)
    {
        Vector2 corner = ImGui.GetWindowPos();
        ImGui.GetWindowDrawList().AddImage(m_Pictures.Count, corner + area.Min * Scale, corner + area.Max * Scale, Vector2.UnitY, Vector2.UnitX);
        m_Pictures.Add(texture);
    }

    /// <summary>A line outside all windows that takes no clicks. Its size and the middle of its top are in pixels from the top left.</summary>
    public void Caption(ReadOnlySpan<(string Text, Colour Colour)> pieces, int fontSize, Vector2 top)
    {
        m_WantedCaptionPixels = Math.Max(1, (int)MathF.Round(fontSize * HeightOfEm));
        ImGui.PushFont(m_CaptionFont);
        float gap = m_FontPixels.Caption, width = 0f;
        foreach ((string text, _) in pieces)
        {
            width += ImGui.CalcTextSize(text).X + gap;
        }

        ImDrawListPtr list = ImGui.GetBackgroundDrawList();
        Vector2 pen = top with { X = MathF.Round(top.X - width / 2f) };
        list.AddRectFilled(pen, pen + new Vector2(width, gap), Packed(Backdrop), Rounding);
        foreach ((string text, Colour colour) in pieces)
        {
            var area = new Rect(pen.X, pen.Y, ImGui.CalcTextSize(text).X + gap, gap);
            list.AddText(m_CaptionFont, gap, pen with { X = MathF.Round(pen.X + gap / 2f) }, Packed(colour), text);
            m_Controls.Add(new GuiControl(text, Flipped(area), colour));
            pen.X = area.Max.X;
        }

        ImGui.PopFont();
    }

    private static Colour Lit(Colour colour) =>
        ImGui.IsItemActive() ? Colour.Lerp(colour, Colour.Black, 0.2f) : ImGui.IsItemHovered() ? Colour.Lerp(colour, Colour.White, 0.18f) : colour;
}
