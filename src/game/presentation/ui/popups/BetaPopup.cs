namespace Zimbler.Presentation;

/// <summary>Says that the game is still being made.</summary>
public sealed class BetaPopup : NoticePopup;
