namespace Zimbler.Hub;

/// <summary>A room that can be covered while there is no network. None ever is.</summary>
public abstract class OnlineShipRoom : ShipRoomBase
{
    [Authored] private SceneObject? m_OfflineBlocker;

    public bool RoomOnline { get; private set; }

    /// <summary>Any value brings an offline room back.</summary>
    public bool ForceOnline
    {
        get;
        set
        {
            field = value;
            if (!RoomOnline)
            {
                OnlineRoomState();
            }
        }
    }

    public override void Initialize(bool lShouldStartUnlocked)
    {
        base.Initialize(lShouldStartUnlocked);
        SetOnline(true);
    }

    public virtual void OnlineRoomState() => SetOnline(true);

    public virtual void OfflineRoomState() => SetOnline(false);

    private void SetOnline(bool online)
    {
        RoomOnline = online;
        m_OfflineBlocker?.SetActive(!online);
    }
}
