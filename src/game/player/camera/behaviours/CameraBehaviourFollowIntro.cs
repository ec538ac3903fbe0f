namespace Zimbler.Player;

/// <summary>The cutscene camera that shows the hero arriving in a level.</summary>
public sealed class CameraBehaviourFollowIntro : CameraBehaviourFollowCutscene;
