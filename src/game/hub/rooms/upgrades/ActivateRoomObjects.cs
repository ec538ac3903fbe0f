namespace Zimbler.Hub;

/// <summary>The moment of an upgrade at which the new things appear.</summary>
public sealed class ActivateRoomObjects : RoomCue
{
    protected override void OnEnable()
    {
        Room.ActivateRoomObjects();
        Room.SetupBeans();
    }
}
