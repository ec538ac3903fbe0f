namespace Zimbler.DevTools;

/// <summary>A text or control of the last frame. The area is what shows of it, in pixels from the bottom left; empty if it is scrolled away.</summary>
public readonly record struct GuiControl(string Label, Rect Area, Colour Colour);
