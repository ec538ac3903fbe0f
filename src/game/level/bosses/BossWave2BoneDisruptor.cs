namespace Zimbler.Level;

/// <summary>Holds an object where a limb first cuts a liquid's surface, and hides it while the limb is wholly above or below.</summary>
public sealed class BossWave2BoneDisruptor : Component
{
    public BossWave2? m_Fluid;
    public SceneObject m_FluidDisruptor = null!;

    /// <summary>From the base to the tip.</summary>
    public Transform[] m_Bones = [];
    public float m_Radius;

    /// <summary>The limb's share of the radius, from 0 at its base.</summary>
    public Curve m_RadiusCurve = new();

    public bool Intersecting { get; private set; }

    public Vector3 Intersection { get; private set; }

    public float IntersectionRadius { get; private set; }

    protected override void OnLateFrame()
    {
        Intersecting = false;
        if (m_Fluid == null || m_Bones.Length == 0)
        {
            return;
        }

        float surface = m_Fluid.Transform.Position.Y;
        for (int i = 0; i < m_Bones.Length - 1 && !Intersecting; i++)
        {
            Vector3 from = m_Bones[i].Position, to = m_Bones[i + 1].Position;
            if (from.Y > surface != to.Y > surface)
            {
                float share = Maths.InverseLerp(from.Y, to.Y, surface);
                Intersecting = true;
                IntersectionRadius = Maths.Lerp(RadiusAt(i), RadiusAt(i + 1), share);
                m_FluidDisruptor.Transform.Position = Intersection = Maths.Lerp(from, to, share);
            }
        }

        m_FluidDisruptor.SetActive(Intersecting);
    }

    private float RadiusAt(int bone) => m_Radius * m_RadiusCurve.Evaluate((float)bone / m_Bones.Length);
}
