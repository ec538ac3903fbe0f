namespace Zimbler.Hub;

/// <summary>A single bean that a clip or an event warps into a room.</summary>
public sealed class RoomBean : InRoomObject
{
    [Authored] private SceneObject m_Bean = null!;
    [Authored] private SceneObject m_Warp = null!;

    [Callable]
    public void ShowWarp() => m_Warp.SetActive(true);

    [Callable]
    public void ShowBean() => m_Bean.SetActive(true);
}
