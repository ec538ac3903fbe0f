namespace Zimbler.Player;

/// <summary>
/// The hero's way through the air, from a take-off to the next landing: how high he and the view of him are, by the
/// distance since. It knows arcs and heights only; rows, platforms and what is underfoot are up to the hero.
/// </summary>
/// <param name="heightByLength">Scales an arc's height by its length.</param>
public sealed class Flight(Curve heightByLength)
{
    private PrecalculateArc? m_Template;
    private CalculatedArc? m_Arc;
    private CalculatedArc? m_ViewArc;
    private float m_StartHeight;
    private float m_EndHeight;

    /// <summary>How much longer than usual this arc is, because the last landing came short of its row.</summary>
    private float m_ExtraLength;
    private float m_NextExtraLength;

    private float m_ViewHeight;
    private float m_ViewFloor;
    private bool m_ViewMayDip;

    // Where another flight was turned into this one, and how far he and the view were off the new arc there.
    private float m_TurnedAt;
    private float m_OffArc;
    private float m_ViewOffArc;

    /// <summary>The hero's height above the lane.</summary>
    public float Height { get; set; }

    /// <summary>His height one step before.</summary>
    public float PreviousHeight { get; private set; }

    public bool IsFalling => Height < PreviousHeight;

    public float HeightAboveStart => Height - m_StartHeight;

    /// <summary>The way along the track since the take-off.</summary>
    public float Distance { get; private set; }

    /// <summary>He is past the top of the arc, and looks for a floor.</summary>
    public bool Descending { get; set; }

    /// <summary>There is nothing more to land on. A low or flat arc can end above its own last value, so the way counts too.</summary>
    public bool HasMissed => Height <= m_StartHeight + m_Arc!.EndValue
        || m_Arc.DistanceScaled(Distance - MathF.Max(0f, m_ExtraLength) * m_Arc.EndTime) > m_Arc.EndTime;

    /// <summary>This arc is visibly longer or shorter than usual.</summary>
    public bool IsCorrected => MathF.Abs(m_ExtraLength) > 1f;

    /// <summary>The height of the view's own, flatter arc.</summary>
    public float ViewHeight => m_ViewMayDip ? m_ViewHeight : MathF.Max(m_ViewHeight, m_ViewFloor);

    /// <summary>How far the view is above the height at which it will come down.</summary>
    public float ViewLift => ViewHeight - m_EndHeight;

    /// <summary>The view goes up and down with him: he will land at another height than before, or leaps over a row.</summary>
    public bool TakesViewAlong { get; private set; }

    private float Length => m_Arc!.JumpDistance + m_ExtraLength;

    private float LowerEnd => Maths.RoundToInt(MathF.Min(m_StartHeight, m_EndHeight));

    public void StandAt(float height)
    {
        Height = PreviousHeight = m_StartHeight = m_EndHeight = m_ViewHeight = m_ViewFloor = height;
        m_ExtraLength = m_NextExtraLength = 0f;
        TakesViewAlong = false;
    }

    /// <param name="template">The kind of jump.</param>
    /// <param name="landing">The height at which it ends.</param>
    /// <param name="isLeap">The view goes along even if the landing is level.</param>
    /// <param name="viewMayDip">The view may sink below both ends of the arc.</param>
    public void TakeOff(PrecalculateArc template, float landing, bool isLeap, bool viewMayDip)
    {
        StartOver();
        TakesViewAlong = isLeap || landing != m_EndHeight;
        Aim(template, landing);
        m_ViewFloor = LowerEnd;
        m_ViewMayDip = viewMayDip;
    }

    /// <summary>Springs off something into a plain, level arc.</summary>
    public void Bounce(PrecalculateArc template)
    {
        StartOver();
        TakesViewAlong = false;
        Aim(template, Height);
        m_ViewFloor = Height;
    }

    /// <summary>The same arc once more, from where he is.</summary>
    public void StartOver()
    {
        m_StartHeight = Height;
        m_ExtraLength = m_NextExtraLength;
        Distance = m_OffArc = m_ViewOffArc = 0f;
        Descending = false;
    }

    /// <summary>
    /// Goes on along another arc, as if he had taken off on that one. He and the view leave from where they are, and are on
    /// the new arc when it ends.
    /// </summary>
    public void TurnInto(PrecalculateArc template, float landing, bool viewMayDip)
    {
        float view = ViewHeight;
        m_StartHeight = Height;
        Descending = false;
        TakesViewAlong = true;
        Aim(template, landing);
        m_ViewFloor = MathF.Min(view, LowerEnd);
        m_ViewMayDip = viewMayDip;
        m_TurnedAt = Distance;
        m_ViewHeight = view;
        m_OffArc = Height - HeightOn(m_Arc!);
        m_ViewOffArc = view - HeightOn(m_ViewArc!);
    }

    /// <summary>Who has missed the end of an arc of this length counts his way from there, or another such arc would be over already.</summary>
    public void PassMissedLanding(float length) => Distance -= Distance > length ? length : 0f;

    public void Advance(float distance)
    {
        PreviousHeight = Height;
        Distance += distance;
        if (m_Arc == null)
        {
            return;
        }

        // He is back on the arc well before its end, so that he comes down on the platform and not up through it.
        float left = Maths.Clamp01((Length - Distance) / MathF.Max(1f, Length - m_TurnedAt));
        Height = HeightOn(m_Arc) + m_OffArc * left * left * left;
        m_ViewHeight = HeightOn(m_ViewArc!) + m_ViewOffArc * left * left * (3f - 2f * left);
    }

    /// <summary>Touches a floor. That alone ends nothing: through one that breaks he falls on along the same arc.</summary>
    public void Land(float height)
    {
        Height = height;
        TakesViewAlong = false;
    }

    /// <summary>Keeps the hops in step with the rows: a small error is taken out at once, a large one by the next arc.</summary>
    /// <returns>Where along the track he lands.</returns>
    public float SnapToRow(float place)
    {
        float row = m_Template!.RoundDistance(place);
        bool isNear = MathF.Abs(row - place) < 1f;
        m_NextExtraLength = isNear ? 0f : row - place;
        return isNear ? row : place;
    }

    private void Aim(PrecalculateArc template, float landing)
    {
        m_Template = template;
        m_EndHeight = landing;
        m_Arc = template.RecalculateJumpArc(landing - m_StartHeight, reuse: m_Arc);
        m_ViewArc = template.RecalculateCameraArc(landing - m_StartHeight, reuse: m_ViewArc);
    }

    private float HeightOn(CalculatedArc arc) =>
        m_StartHeight + arc.EvaluateDistance(Distance, m_ExtraLength) * heightByLength.Evaluate(m_ExtraLength + RowData.Depth);
}
