namespace Zimbler.DevTools;

/// <summary>The letters as RGBA pixels in ImGui's own memory, which lasts until the next atlas is built.</summary>
public sealed record GuiAtlas(nint Pixels, int Width, int Height);
