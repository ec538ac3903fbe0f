namespace Zimbler.Hub;

/// <summary>The car in the shaft at the ship's side. It comes to the floor that the player looks at.</summary>
public sealed class ShipLift : Component
{
    [Authored] private float m_SmoothTime = 0.3f;

    private float m_Speed;

    protected override void OnFrame()
    {
        ShipHubController hub = ShipHubController.Instance;
        int floor = Maths.Clamp((int)(hub.ShipCamera.Transform.Position.Y / ShipHubController.m_ROOM_HEIGHT), 0, hub.TotalUnlockedRooms - 1);

        // While the ship grows, that floor has no shaft yet.
        floor -= hub.ShipGrowthTimeline is { IsPlaying: true } ? 1 : 0;
        Vector3 place = Transform.LocalPosition;
        Transform.LocalPosition = place.WithY(Maths.SmoothDamp(place.Y, floor * ShipHubController.m_ROOM_HEIGHT, ref m_Speed, m_SmoothTime, Time.DeltaTime));
    }
}
