/*
 * Opens the box once the pointer has passed the points of m_Points in order within a single drag.
 * Each pointer event goes through Trace, which asks Follows whether the position is still on the
 * way, then either shows the progress or calls Slip. A slip returns to the waiting state and
 * clears m_DragValid, so the rest of that drag is ignored and the player has to begin again. The
 * box opens on release, not on reaching the last point.
 */
namespace Zimbler.Economy;

/// <summary>A figure to trace in one drag, from its first point to its last.</summary>
public sealed class DrawShapeLootBoxOpener : LootBoxOpener, IPointerHandler
{
    /// <summary>
    /// In the order of tracing and in this transform's local space, as LocalPointOf yields. It
    /// takes at least two: Paint reads the first as soon as the opener is enabled, and the progress
    /// is divided by the last index.
    /// </summary>
    [Authored] private Vector2[] m_Points = [];

    /// <summary>How far the pointer may stray from the figure.</summary>
    [Authored] private float m_MinDistance = 40f;
    [Authored] private CanvasImage[] m_Images = [];

    /// <summary>Marks the point to go to next.</summary>
    [Authored] private RectTransform m_Beacon = null!;
    [Authored] private UIAudioSource m_SlipSound = null!;

    private bool m_DragValid;
    private int m_CurrentPoint;

    private int LastPoint => m_Points.Length - 1;

    void IPointerHandler.OnBeginDrag(PointerEvent pointer)
    {
        (m_CurrentPoint, m_DragValid) = (0, true);
        // The drag is marked valid before this call, because a start away from the first point
        // slips at once and must be able to clear the mark.
        Trace(LocalPointOf(pointer), first: true);
    }

    void IPointerHandler.OnDrag(PointerEvent pointer)
    {
        if (m_DragValid)
        {
            Trace(LocalPointOf(pointer), first: false);
        }
    }

    void IPointerHandler.OnEndDrag(PointerEvent pointer)
    {
        // A drag that has slipped already matches neither branch, so its release makes no second
        // sound.
        if (m_DragValid && m_CurrentPoint == LastPoint)
        {
            Open();
        }
        else if (m_DragValid)
        {
            Slip();
        }
    }

    protected override void ShowWaiting()
    {
        base.ShowWaiting();
        (m_CurrentPoint, m_DragValid) = (0, false);
        Paint("white", beacon: 0);
    }

    private static float DistanceToSegment(Vector2 point, Vector2 from, Vector2 to)
    {
        Vector2 along = to - from;
        // The share of the segment at which the point's projection falls. Two points in the same
        // place would divide by zero, so there the distance to from is taken. From (0, 0) to (100,
        // 0), the point (30, 40) gives 3000 / 10000 = 0.3, and so a distance of 40 from (30, 0).
        float share = along.Length() < 1e-5f ? 0f : Vector2.Dot(point - from, along) / along.LengthSquared();
        return Vector2.Distance(point, Maths.Lerp(from, to, share));
    }

    private void Trace(Vector2 position, bool first)
    {
        if (Follows(position, first))
        {
            // With five points, reaching the second gives 1 / 4 = 0.25.
            ShowProgress((float)m_CurrentPoint / LastPoint);
            Paint("leaf", beacon: Math.Min(m_CurrentPoint + 1, LastPoint));
        }
        else
        {
            Slip();
        }
    }

    /// <summary>Whether the position lies on the way. Reaching the next point makes that the current one.</summary>
    private bool Follows(Vector2 position, bool first)
    {
        if (Vector2.Distance(position, m_Points[m_CurrentPoint]) < m_MinDistance)
        {
            return true;
        }

        // A drag has to start at the first point itself, not somewhere along the first segment. At
        // the last point there is no next one to read, so leaving its radius is a slip.
        if (first || m_CurrentPoint == LastPoint)
        {
            return false;
        }

        // Only the next point is tried, so none can be skipped.
        if (Vector2.Distance(position, m_Points[m_CurrentPoint + 1]) < m_MinDistance)
        {
            m_CurrentPoint++;
            return true;
        }

        return DistanceToSegment(position, m_Points[m_CurrentPoint], m_Points[m_CurrentPoint + 1]) < m_MinDistance;
    }

    private void Slip()
    {
        ShowWaiting();
        // Has to follow ShowWaiting, which paints white. The red stays until a drag starts well or
        // the opener is enabled anew.
        Paint("red", beacon: 0);
        m_SlipSound.Play();
    }

    private void Paint(string colour, int beacon)
    {
        m_Beacon.Position = m_Points[beacon];
        foreach (CanvasImage image in m_Images)
        {
            image.Colour = Style.Colour(colour);
        }
    }
}
