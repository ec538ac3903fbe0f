namespace Zimbler.StandIns;

/// <summary>Stands in for the pull of a pickup towards the hero: it is aimed, but does not move.</summary>
public sealed class PickupAttract : Component
{
    public Transform? m_Target;
    public float m_Strength;
    public float m_Velocity;
}
