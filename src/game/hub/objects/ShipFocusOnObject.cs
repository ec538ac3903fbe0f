namespace Zimbler.Hub;

/// <summary>A click brings the camera to a fixed spot.</summary>
public sealed class ShipFocusOnObject : Component
{
    /// <summary>The world's x and y of the view.</summary>
    [Authored] private Vector2 m_FocusOffset;

    [Callable]
    public void ShipClick() => Focus(-1f, 0f, true, null);

    public void Focus(float duration, float zoom, bool useZoomCurve, Action? callback) => ShipHubController.Instance.MoveCameraTo(
        new Vector3(m_FocusOffset, zoom > 0f ? -zoom : -ShipRoomBase.m_FocusOnRoomZoom), duration, useZoomCurve, callback);
}
