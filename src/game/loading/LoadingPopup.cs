namespace Zimbler.Loading;

/// <summary>Keeps the player's hands off the screen during a short wait. Whoever pushes it takes it off again.</summary>
public sealed class LoadingPopup : UIPanel;
