namespace Zimbler.DevTools;

/// <summary>Marks a place for whoever lays out a scene. In the running game it takes itself away.</summary>
public sealed class GizmoObject : Component, IGizmo
{
    public float m_GizmoRadius = 1f;
    public Colour m_GizmoColor = Colour.White;

    public void DrawGizmo(in GizmoPen pen) => pen.WireSphere(Transform.Position, m_GizmoRadius, m_GizmoColor);

    protected override void OnStart() => Destroy();
}
