namespace Zimbler.Presentation;

/// <summary>Somebody of the crew speaks aboard, and the bubble points up at him.</summary>
public sealed class NarrativePopup : SpeechPopup;
