namespace Zimbler.Hub;

/// <summary>Slides a pupil to the side of its eye on which Zimbler is.</summary>
public sealed class WatchesZimbler : Component
{
    private const float EyeHeight = 2f;

    [Authored] private float m_Reach = 0.2f;
    [Authored] private float m_Speed = 6f;

    protected override void OnFrame()
    {
        Vector3 aim = Vector3.Zero;
        if (ShipHubController.Instance != null && ShipHubController.Instance.ShipZimbler is { IsActiveAndEnabled: true } zimbler)
        {
            // He stands in the same plane, so the way to him is taken as the player sees it. The eye looks out of the ship.
            Vector3 way = zimbler.Transform.Position + Vector3.UnitY * EyeHeight - Transform.Position;
            aim = new Vector3(-way.X, way.Y, 0f).Normalised() * m_Reach;
        }

        Transform.LocalPosition = Vector3.Lerp(Transform.LocalPosition, aim, Maths.Clamp01(m_Speed * Time.DeltaTime));
    }
}
