namespace Engine;

/// <summary>A line through points of the world, wherever its own object stands.</summary>
public sealed class Line : Drawable
{
    public List<Vector3> Points = [];
    public float Width = 0.1f;
    public Colour Colour = Colour.White;

    /// <summary>None: plain colour.</summary>
    public Material? Material;

    private static readonly Material s_Plain = new() { Name = "Line", Shader = "Unlit", Blend = Blending.Alpha, TwoSided = true };

    private Ribbon? m_Ribbon;

    internal override void AddTo(DrawList list)
    {
        int last = Points.Count - 1;
        if (last < 1)
        {
            return;
        }

        // Spare joints gather at the end, so that a line which grows and shrinks keeps its mesh.
        if (m_Ribbon == null || m_Ribbon.Joints < Points.Count)
        {
            m_Ribbon = new Ribbon((int)BitOperations.RoundUpToPowerOf2((uint)Points.Count));
        }

        for (int i = 0; i < m_Ribbon.Joints; i++)
        {
            int at = Math.Min(i, last);
            var along = Points[Math.Max(at - 1, 0)] - Points[Math.Min(at + 1, last)];
            m_Ribbon.SetJoint(i, Points[at], along, list.ToEye(Points[at]), Width, 1);
        }

        m_Ribbon.AddTo(list, Material != null ? Material : s_Plain, Colour);
    }
}
