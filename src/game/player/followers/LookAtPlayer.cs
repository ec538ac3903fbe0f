namespace Zimbler.Player;

/// <summary>Turns to the hero, but only so many degrees about each axis of its parent.</summary>
public sealed class LookAtPlayer : HeroWatcher
{
    public Vector3 m_AngleRestrictions = new(30f);
    public Transform? m_OverrideLookAt;

    /// <summary>Clamps the tangent of half an angle to two angles in degrees.</summary>
    public static float QuatClamp(float value, float min, float max) =>
        MathF.Tan(Maths.Clamp(2f * MathF.Atan(value) * Maths.Rad2Deg, min, max) * Maths.Deg2Rad / 2f);

    protected override void Watch(PlayerController hero)
    {
        Transform.LookAt(m_OverrideLookAt != null ? m_OverrideLookAt.Position : hero.CurrentPlayerPosition);
        (Quaternion turn, Vector3 most) = (Transform.LocalRotation, m_AngleRestrictions);

        // With him right behind it, w is 0.
        float Limit(float share, float degrees) => share == 0f ? 0f : QuatClamp(share / turn.W, -degrees, degrees);
        Transform.LocalRotation = new Quaternion(Limit(turn.X, most.X), Limit(turn.Y, most.Y), Limit(turn.Z, most.Z), 1f).Normalised();
    }
}
