namespace Engine;

/// <summary>A ribbon along the way that its object went lately, narrowing and fading towards its end.</summary>
public sealed class Trail : Drawable
{
    private const int Joints = 24;

    public float Seconds = 0.4f;
    public float Width = 0.4f;
    public Colour Colour = Colour.White;
    public Material? Material;

    // Newest first. The first joint follows the object until it is time to leave one behind.
    private readonly List<(Vector3 Position, float Time)> m_Joints = new(Joints + 1);
    private Ribbon? m_Ribbon;

    /// <summary>Forgets the way so far, as is needed after a jump to another place.</summary>
    public void Clear() => m_Joints.Clear();

    internal override void AddTo(DrawList list)
    {
        if (m_Joints.Count < 2 || Material == null)
        {
            return;
        }

        m_Ribbon ??= new Ribbon(Joints);
        for (int i = 0; i < Joints; i++)
        {
            int at = Math.Min(i, m_Joints.Count - 1);
            var (position, time) = m_Joints[at];
            var along = m_Joints[Math.Max(at - 1, 0)].Position - m_Joints[Math.Min(at + 1, m_Joints.Count - 1)].Position;
            float left = Maths.Clamp01(1 - (Time.Now - time) / Seconds);
            m_Ribbon.SetJoint(i, position, along, list.ToEye(position), Width * left, left);
        }

        m_Ribbon.AddTo(list, Material, Colour);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Clear();
    }

    protected override void OnLateFrame()
    {
        if (m_Joints.Count < 2 || m_Joints[0].Time - m_Joints[1].Time >= Seconds / (Joints - 2))
        {
            m_Joints.Insert(0, default);
        }

        m_Joints[0] = (Transform.Position, Time.Now);
        if (m_Joints.Count > Joints)
        {
            m_Joints.RemoveAt(Joints);
        }
    }
}
