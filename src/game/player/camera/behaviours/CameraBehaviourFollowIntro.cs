namespace Zimbler.Player;

/// <summary>The cutscene camera that shows the hero arriving in a level.</summary>
public sealed class CameraBehaviourFollowIntro : CameraBehaviourFollowCutscene
{
    /// <summary>It rides on the hero's rig into his first hops, and must not share their jolts.</summary>
    protected override Vector3 Slack => Hero.CameraPoint - Hero.CameraHeight;
}
