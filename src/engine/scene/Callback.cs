namespace Engine;

/// <summary>The calls that the engine makes on a component.</summary>
[Flags]
internal enum Callback
{
    None = 0,
    Prepare = 1 << 0,
    Create = 1 << 1,
    Enable = 1 << 2,
    Start = 1 << 3,
    FixedStep = 1 << 4,
    Frame = 1 << 5,
    LateFrame = 1 << 6,
    Disable = 1 << 7,
    Destroy = 1 << 8,
    FocusGained = 1 << 9,
    FocusLost = 1 << 10,
    Paused = 1 << 11,
    Resumed = 1 << 12,
    Quit = 1 << 13,
}
