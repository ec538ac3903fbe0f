/*
 * Shows the ship's buttons and makes itself known to the hub for as long as it is on the UI stack.
 * Being pushed sets the hub's ShipHUD and enables the buttons; being popped clears that reference
 * again.
 */
namespace Zimbler.Hub;

/// <summary>Stands in for the ship's panel: a few buttons.</summary>
public sealed class ShipHUD : UIPanel
{
    [Callable]
    public void ButtonEvent_Play()
    {
        // The stack is cleared first, because clearing it afterwards would also remove whatever
        // the menu had pushed.
        UIManager.Instance.ClearStack();
        PlanetMenuController.Open(attemptSectorUnlock: true, PlanetMenuController.View.Sector);
    }

    [Callable]
    public void ButtonEvent_Shop() => ShipHubController.Instance.OpenShopPopup();

    [Callable]
    public void ButtonEvent_Settings() => UIManager.Instance.Push<SettingsPopup1>();

    public override void OnPushedToStack()
    {
        ShipHubController.Instance.ShipHUD = this;
        EnableButtons();
    }

    public override void OnPoppedFromStack()
    {
        // The hub can be gone before its panel is popped, and then there is no reference to clear.
        if (ShipHubController.Instance != null)
        {
            ShipHubController.Instance.ShipHUD = null;
        }
    }

    /// <summary>
    /// Inactive buttons are switched too, so one that is shown later is in the same state as the
    /// rest.
    /// </summary>
    public void DisableButtons() => this.UnknownReceiver<Button>(button => button.Interactable = false, includeInactive: true);

    public void EnableButtons() => this.UnknownReceiver<Button>(button => button.Interactable = true, includeInactive: true);

    public void UpdateEnergys() { }

    public void RefreshTaskIcons() { }

    public void CreateFixedShopButton() { }

    public void ShowHUD(ShipTaskIcons.VisibilityChanger reason) { }

    public void HideHUD(ShipTaskIcons.VisibilityChanger reason) { }
}
