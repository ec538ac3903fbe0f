namespace Zimbler.Player;

/// <summary>Whether swipes and tilt reach the runner, and which way round.</summary>
public enum eControlState
{
    Off,
    Normal,
    Invert,
}
