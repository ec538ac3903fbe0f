namespace Zimbler.Player;

/// <summary>Trails the hero and always takes his height: for high jumps and long falls.</summary>
public sealed class CameraBehaviourFollowCenterOld : CameraBehaviourTrailing
{
    private static float s_OldXPos;

    static CameraBehaviourFollowCenterOld() => World.OnReset(() => s_OldXPos = 0f);

    public override void InternalUpdate() => Trail(ref s_OldXPos, Hero.CameraPoint, 0f);
}
