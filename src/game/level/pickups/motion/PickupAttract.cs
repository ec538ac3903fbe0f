namespace Zimbler.Level;

/// <summary>Pulls a pickup to the hero, the faster the nearer it gets. When it is switched off the pickup is back in its place.</summary>
public sealed class PickupAttract : Component
{
    /// <summary>Strengths are speeds gained in one such tick, at a distance of one unit.</summary>
    private const float Tick = 1f / 60f;

    public Transform? m_Target;
    public float m_Strength = 150f;
    public float m_Velocity;

    private Vector3 m_Initial;
    private bool m_Dragged;

    /// <summary>It sets off from rest and gathers speed.</summary>
    public void Attract(Transform target, float strength)
    {
        m_Target = target;
        m_Strength = strength;
        m_Velocity = 0f;
        m_Dragged = false;
        Enabled = true;
    }

    /// <summary>For a pull that is renewed in every frame: while that lasts, the speed depends on the distance alone.</summary>
    public void Drag(Transform target, float strength)
    {
        Attract(target, strength);
        m_Dragged = true;
    }

    protected override void OnCreate() => m_Initial = Transform.LocalPosition;

    protected override void OnLateFrame()
    {
        if (m_Target == null)
        {
            Enabled = false;
            return;
        }

        Vector3 place = Transform.Position;
        Vector3 target = m_Target.Position;
        for (float ticks = Time.DeltaTime / Tick; ticks > 0.001f && Vector3.Distance(place, target) is var distance and > 0f; ticks--)
        {
            // A part of a tick flies at the mean speed that whole ticks have over the same time.
            float part = MathF.Min(ticks, 1f);
            float gain = m_Strength / distance;
            float speed = m_Dragged ? gain : m_Velocity + gain * (1f + part) / 2f;
            m_Velocity = m_Dragged ? gain : m_Velocity + gain * part;
            place = Maths.MoveTowards(place, target, speed * part * Tick);
        }

        Transform.Position = place;
        m_Dragged = false;
    }

    protected override void OnDisable()
    {
        // One that was never pulled stays where it has been put since.
        if (m_Velocity > 0f)
        {
            Transform.LocalPosition = m_Initial;
        }

        (m_Target, m_Velocity) = (null, 0f);
        Enabled = false;
    }
}
