namespace Zimbler.DevTools;

/// <summary>The colours that carry a meaning in the console.</summary>
public static class GuiColours
{
    public static readonly Colour Red = new(1f, 0f, 0f);
    public static readonly Colour Magenta = new(1f, 0f, 1f);
    public static readonly Colour Yellow = new(1f, 235 / 255f, 4 / 255f);
    public static readonly Colour Green = new(0f, 1f, 0f);
    public static readonly Colour Grey = new(0.9f, 0.9f, 0.9f, 0.9f);
}
