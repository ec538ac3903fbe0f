namespace Zimbler.Level;

/// <summary>Spreads its children evenly along z, swinging from side to side as a curve does.</summary>
public sealed class ObjectPath : Component
{
    public Curve m_PositionCurve = new();
    public float m_Width;
    public float m_Lenght;

    [Callable]
    public void UpdatePath()
    {
        for (int i = 0; i < Transform.ChildCount; i++)
        {
            float share = i / (float)Transform.ChildCount;
            Transform.GetChild(i).LocalPosition = new Vector3(m_Width * m_PositionCurve.Evaluate(share), 0, m_Lenght * share);
        }
    }

    protected override void OnStart() => UpdatePath();
}
