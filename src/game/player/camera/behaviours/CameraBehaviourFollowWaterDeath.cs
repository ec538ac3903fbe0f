namespace Zimbler.Player;

/// <summary>Goes down with the hero's model as it sinks.</summary>
public sealed class CameraBehaviourFollowWaterDeath : CameraBehaviourTrailing
{
    private static float s_OldXPos;

    static CameraBehaviourFollowWaterDeath() => World.OnReset(() => s_OldXPos = 0f);

    public override void InternalUpdate() =>
        Trail(ref s_OldXPos, Hero.CameraPoint.WithY(Hero.ModelPosition.Position.Y), m_YRoataionOffset);
}
