using ImGuiNET;

namespace Zimbler.DevTools;

/// <summary>
/// The thin layer over ImGui. Sizes are console units, and a width of 0 takes the rest of the row. No text ever reaches ImGui
/// as a format or as an id, and each is noted with its place, which is how tests find it.
/// </summary>
public sealed unsafe partial class Gui : IPointerClaimant, IDisposable
{
    private const float FontHeight = 15f;
    private const nint AtlasId = -1;

    private readonly nint m_Context = ImGui.CreateContext();
    private readonly List<GuiControl> m_Controls = [];
    private readonly List<Rect> m_Windows = [];
    private readonly List<Texture> m_Pictures = [];
    private readonly Queue<Action> m_Later = new();
    private readonly Colour m_Ink = Style.Colour("ink"), m_Teal = Style.Colour("teal"), m_Orange = Style.Colour("orange");
    private (int Text, int Caption) m_FontPixels;
    private ImFontPtr m_CaptionFont;
    private int m_WantedCaptionPixels = (int)FontHeight;

    public Gui()
    {
        ImGui.SetCurrentContext(m_Context);
        ImGuiIOPtr io = ImGui.GetIO();
        io.NativePtr->IniFilename = null;
        io.BackendFlags |= ImGuiBackendFlags.RendererHasVtxOffset;
        ImGuiStylePtr style = ImGui.GetStyle();
        style.WindowPadding = style.ItemSpacing = Vector2.Zero;
        style.WindowMinSize = Vector2.One;
        style.WindowBorderSize = 0f;
        style.AntiAliasedLinesUseTex = false;
        style.Colors[(int)ImGuiCol.WindowBg] = Backdrop.ToVector();
        style.Colors[(int)ImGuiCol.ScrollbarBg] = Vector4.Zero;
        style.Colors[(int)ImGuiCol.ScrollbarGrab] = m_Teal.ToVector();
        style.Colors[(int)ImGuiCol.ScrollbarGrabHovered] = style.Colors[(int)ImGuiCol.ScrollbarGrabActive] = m_Orange.ToVector();
        Mouse = Input.MousePosition;
        PointerClaim.Claimant = this;
    }

    /// <summary>The one whose drawing pass is running now, if any.</summary>
    public static Gui? Drawing { get; private set; }

    public GuiAtlas Atlas { get; private set; } = null!;

    public IReadOnlyList<GuiControl> Controls => m_Controls;

    /// <summary>Pixels from the bottom left. Unlike the game's mouse it also moves over the windows.</summary>
    public Vector2 Mouse { get; private set; }

    private Colour Backdrop => Colour.Lerp(m_Ink, Colour.Black, 0.62f).WithAlpha(0.97f);

    private float Scale { get; set; } = 1f;

    /// <summary>None for the atlas.</summary>
    public Texture? PictureOf(nint id) => id == AtlasId ? null : m_Pictures[(int)id];

    /// <summary>Runs code of the game once the ImGui frame has ended, where it can do no harm.</summary>
    public void Later(Action action) => m_Later.Enqueue(action);

    public bool Covers(Vector2 position)
    {
        foreach (Rect window in m_Windows)
        {
            if (window.Contains(position))
            {
                return true;
            }
        }

        return false;
    }

    public void MoveMouse(Vector2 position, bool claimed)
    {
        Mouse = position;

        // Without frames, ImGui's queue would only grow.
        if (m_Windows.Count > 0)
        {
            ImGui.GetIO().AddMousePosEvent(claimed ? position.X : -float.MaxValue, claimed ? Screen.Height - position.Y : -float.MaxValue);
        }
    }

    public void SetButton(bool held) => ImGui.GetIO().AddMouseButtonEvent(0, held);

    public void TurnWheel(float notches) => ImGui.GetIO().AddMouseWheelEvent(0f, notches);

    public void Dispose()
    {
        PointerClaim.Claimant = null;
        ImGui.DestroyContext(m_Context);
    }

    internal void DrawFrame(List<IDebugView> views)
    {
        Rest();
        Scale = VirtualScreen.Scale;
        BuildFonts();
        ImGuiIOPtr io = ImGui.GetIO();
        (io.DisplaySize, io.DeltaTime) = (Screen.SafeArea.Size, MathF.Max(Time.UnscaledDeltaTime, 1e-4f));
        ImGuiStylePtr style = ImGui.GetStyle();
        (style.ScrollbarSize, style.WindowRounding) = (12f * Scale, Rounding * Scale);

        ImGui.NewFrame();
        Drawing = this;
        try
        {
            foreach (IDebugView view in views)
            {
                if (view.IsShown)
                {
                    view.Draw(this);
                }
            }
        }
        finally
        {
            Drawing = null;
            ImGui.Render();
        }

        while (m_Later.TryDequeue(out Action? action))
        {
            try
            {
                action();
            }
            catch (Exception exception)
            {
                Logger.Exception(exception);
            }
        }
    }

    /// <summary>Nothing is on the screen any more.</summary>
    internal void Rest()
    {
        m_Controls.Clear();
        m_Windows.Clear();
        m_Pictures.Clear();
        TakesKeys = false;
    }

    private static ImFontPtr AddFont(ImFontAtlasPtr fonts, int pixels)
    {
        // The atlas frees this memory. Its default range holds the Portuguese letters.
        using Stream file = typeof(Gui).Assembly.GetManifestResourceStream("console.ttf")!;
        nint memory = ImGui.MemAlloc((uint)file.Length);
        file.ReadExactly(new Span<byte>((void*)memory, (int)file.Length));
        return fonts.AddFontFromMemoryTTF(memory, (int)file.Length, pixels);
    }

    private void BuildFonts()
    {
        (int Text, int Caption) wanted = ((int)MathF.Round(FontHeight * Scale), m_WantedCaptionPixels);
        if (wanted != m_FontPixels)
        {
            m_FontPixels = wanted;
            ImFontAtlasPtr fonts = ImGui.GetIO().Fonts;
            fonts.Clear();
            AddFont(fonts, wanted.Text);
            m_CaptionFont = AddFont(fonts, wanted.Caption);
            fonts.GetTexDataAsRGBA32(out nint pixels, out int width, out int height);
            fonts.SetTexID(AtlasId);
            Atlas = new GuiAtlas(pixels, width, height);
        }
    }
}
