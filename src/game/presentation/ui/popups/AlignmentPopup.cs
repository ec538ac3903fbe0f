namespace Zimbler.Presentation;

/// <summary>Invites the player to try the steering in the beam. Whoever pushes it takes it off again.</summary>
public sealed class AlignmentPopup : UIPanel;
