namespace Zimbler.Economy;

/// <summary>Makes a boost's effect trail the hero like a companion.</summary>
public sealed class BoostFollow : Component
{
    /// <summary>Where it wants to be, seen from the hero.</summary>
    [Authored] private Bounds m_FollowBounds;
    [Authored] private Transform m_RotateRoot = null!;
    [Authored] private Vector3 m_LookAtOffset;

    /// <summary>From 0 to 1. What it lacks to 1 is the lag in seconds.</summary>
    [Authored] private float m_FollowStrength;

    private Vector3 m_Velocity;

    protected override void OnLateFrame()
    {
        PlayerController hero = PlayerController.Instance;
        if (hero == null || hero.AnimationRoot == null)
        {
            return;
        }

        Vector3 here = Transform.Position;
        Vector3 target = hero.AnimationRoot.Position + m_FollowBounds.ClosestPoint(here);
        Quaternion look = Rotations.Look(hero.ModelPosition.Position + m_LookAtOffset - here);
        m_RotateRoot.Rotation = Quaternion.Slerp(Transform.Rotation, look, Time.DeltaTime);
        Transform.Position = Maths.SmoothDamp(here, target, ref m_Velocity, 1f - m_FollowStrength, Time.DeltaTime);
    }
}
