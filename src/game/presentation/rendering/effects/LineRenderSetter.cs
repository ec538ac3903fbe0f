/*
 * Copies the positions of the authored transforms into the line's points, once at creation and
 * again in each late frame.
 */
namespace Zimbler.Presentation;

/// <summary>Strings the line beside it through objects, wherever they move.</summary>
public sealed class LineRenderSetter : Component
{
    [Authored] private List<Transform?> m_Points = [];

    private Line? m_LineRender;

    protected override void OnCreate()
    {
        m_LineRender = GetComponent<Line>();
        // An empty entry takes this object's own position, so that point indices stay equal to
        // list indices.
        m_LineRender?.Points = [.. m_Points.Select(point => (point != null ? point : Transform).Position)];
    }

    protected override void OnLateFrame()
    {
        for (int i = 0; m_LineRender != null && i < m_Points.Count; i++)
        {
            if (m_Points[i] != null)
            {
                m_LineRender.Points[i] = m_Points[i]!.Position;
            }
        }
    }
}
