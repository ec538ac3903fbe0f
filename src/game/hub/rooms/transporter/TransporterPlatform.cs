namespace Zimbler.Hub;

/// <summary>The place of one kind of bean. A click tells about them.</summary>
public sealed class TransporterPlatform : InRoomObject
{
    [Authored] private CurrencyBType m_BeanType = null!;
    [Authored] private SceneObject? m_NewBeansAlert;

    public void ShowNewBeansAlert() => m_NewBeansAlert?.SetActive(m_BeanType is { AmountCollected: > 0, InfoRead: false });

    public override void ShipClick()
    {
        base.ShipClick();
        m_BeanType.InfoRead = true;
        ShowNewBeansAlert();
        UIManager.Instance.Push<InventoryPopup>()?.InitialSetup(m_BeanType, RunActionCompleteCallback);
    }

    // Not at creation: the ship counts the beans after it has switched its floors on.
    protected override void OnStart() => ShowNewBeansAlert();
}
