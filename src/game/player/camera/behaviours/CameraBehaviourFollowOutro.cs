namespace Zimbler.Player;

/// <summary>The cutscene camera that sees the hero to the beam.</summary>
public sealed class CameraBehaviourFollowOutro : CameraBehaviourFollowCutscene;
