namespace Zimbler.Level;

/// <summary>What landing on a platform does besides starting the next jump.</summary>
public enum ePlatformProperty
{
    None,
    Flip,
    Death,
    Breakable,
    Finish,
    Checkpoint,
}
