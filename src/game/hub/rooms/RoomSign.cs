namespace Zimbler.Hub;

/// <summary>A sign on a room's front, such as its name. In a tall window it slides along, so that a view to one side does not cut it.</summary>
public sealed class RoomSign : Component
{
    /// <summary>Half the sign's width, with some air.</summary>
    [Authored] private float m_HalfWidth;

    /// <summary>How far it may leave the room's middle.</summary>
    [Authored] private float m_Reach;

    private float m_Home;

    protected override void OnCreate() => m_Home = Transform.LocalPosition.X;

    protected override void OnLateFrame()
    {
        Camera eye = ShipHubController.Instance.ShipCamera;
        Vector3 seen = Transform.Parent!.InverseTransformPoint(eye.Transform.Position);
        Vector3 place = Transform.LocalPosition;
        float room = MathF.Max(0f, eye.HalfSizeAt(place.Z - seen.Z).X - m_HalfWidth);
        float x = Math.Clamp(Math.Clamp(m_Home, seen.X - room, seen.X + room), -m_Reach, m_Reach);
        if (x != place.X)
        {
            Transform.LocalPosition = place with { X = x };
        }
    }
}
