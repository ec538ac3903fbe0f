namespace Zimbler.Presentation;

/// <summary>Says that the game is still being made. No road opens it.</summary>
public sealed class BetaPopup : NoticePopup;
