namespace Zimbler.Hub;

/// <summary>
/// A sign on a room's front, such as its name. In a tall window it slides along, so that a view to one side does not cut it.
/// Where the counters would hide it, it fades.
/// </summary>
public sealed class RoomSign : Component
{
    private const float FadeSeconds = 0.15f;

    /// <summary>Half the sign's width, with some air.</summary>
    [Authored] private float m_HalfWidth;

    /// <summary>How far it may leave the room's middle.</summary>
    [Authored] private float m_Reach;

    private float m_Home;
    private Canvas m_Board = null!;
    private CanvasGroup m_Look = null!;

    private static ShipHubController Hub => ShipHubController.Instance;

    protected override void OnCreate() =>
        (m_Home, m_Board, m_Look) = (Transform.LocalPosition.X, GetComponent<Canvas>()!, GetComponent<CanvasGroup>()!);

    protected override void OnLateFrame()
    {
        Slide(Hub.ShipCamera);
        bool hidden = Hub.ShipHUD is { } hud && hud.Hides(PixelsIn(Hub.ShipCamera));
        m_Look.Alpha = Maths.MoveTowards(m_Look.Alpha, hidden ? 0f : 1f, Time.DeltaTime / FadeSeconds);
    }

    private void Slide(Camera eye)
    {
        Vector3 seen = Transform.Parent!.InverseTransformPoint(eye.Transform.Position);
        Vector3 place = Transform.LocalPosition;
        float room = MathF.Max(0f, eye.HalfSizeAt(place.Z - seen.Z).X - m_HalfWidth);
        float x = Math.Clamp(Math.Clamp(m_Home, seen.X - room, seen.X + room), -m_Reach, m_Reach);
        if (x != place.X)
        {
            Transform.LocalPosition = place with { X = x };
        }
    }

    private Rect PixelsIn(Camera eye)
    {
        Vector2 size = m_Board.ReferenceSize * m_Board.PixelsPerUnitFor(eye);
        Vector2 corner = eye.WorldToScreen(Transform.Position).AsVector2() - (size / 2f);
        return new Rect(corner.X, corner.Y, size.X, size.Y);
    }
}
