namespace Zimbler.Hub;

/// <summary>The bean hopper of a growing room. A click offers the next upgrade.</summary>
public sealed class UpgradeMachine : InRoomObject
{
    [Authored] private SceneObject m_UpgradeNotification = null!;

    public Action? ShipClickAction { private get; set; }

    public override void ShipClick()
    {
        base.ShipClick();
        ShipClickAction?.Invoke();
    }

    public void ShowUpgradeReadyNotification() => m_UpgradeNotification.SetActive(true);

    public void ShowUpgradePendingNotification() => m_UpgradeNotification.SetActive(true);

    public void HideUpgradeNotification() => m_UpgradeNotification.SetActive(false);
}
