namespace Zimbler.Hub;

/// <summary>The moment of an upgrade at which its reward is shown.</summary>
public sealed class ShowUpgradeSuccessPopup : RoomCue
{
    protected override void OnEnable() => Room.ShowSuccessPopup();
}
