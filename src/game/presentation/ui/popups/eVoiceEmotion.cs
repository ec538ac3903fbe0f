namespace Zimbler.Presentation;

/// <summary>How somebody of the crew says a line.</summary>
public enum eVoiceEmotion
{
    Relaxed,
    Default,
    Neutral,
    Panic,
    Gapless,
}
