namespace Engine;

/// <summary>Whether the display may go dark while nobody touches anything.</summary>
public enum SleepTimeout
{
    System,
    Never,
}
