namespace Zimbler.DevTools;

/// <summary>The sections of the helper overlay, from top to bottom.</summary>
[Flags]
public enum HelperSections
{
    None = 0,
    FrameRate = 1,
    TimeControls = 2,
    GameTime = 4,
    Memory = 8,
    MousePosition = 16,
    CodeTimers = 32,
    CustomText = 64,
    Screenshot = 128,
}
