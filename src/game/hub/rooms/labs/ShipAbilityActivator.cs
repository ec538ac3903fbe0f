/*
 * Turns a click on the machine into one of two offers. While the room charges, it sells the rest
 * of the wait, and FinishNow then adds a charge, saves and goes on to the boost popup. Otherwise
 * it opens that popup, provided the boost is neither locked nor active. Ability and Room must be
 * set before the first click.
 */
namespace Zimbler.Hub;

/// <summary>The machine of a lab: it offers its boost, or to finish the recharge for blue coins.</summary>
public sealed class ShipAbilityActivator : InRoomObject
{
    [Authored] private Transform m_AbilityObjectParent = null!;
    [Authored] private StoreTemplateField m_2DSpriteTemplate = new();

    private BoostBase m_Ability = null!;
    private AbilityRoom m_Room = null!;

    public BoostBase Ability
    {
        set
        {
            m_Ability = value;
            // Clears the previous boost's item, so that setting this again does not pile up
            // models.
            m_AbilityObjectParent.DestroyChildren();
            value.ActivateShipItem(m_AbilityObjectParent);
            Generic.ForceLayer(m_AbilityObjectParent.SceneObject, SceneObject.Layer);
        }
    }

    public AbilityRoom Room { set => m_Room = value; }

    public override void ShipClick()
    {
        base.ShipClick();
        if (m_Room.CurrentState == AbilityRoom.AbilityRoomState.Charging)
        {
            OfferToFinishNow();
        }
        else if (m_Ability is { IsLocked: false, BoostActive: false })
        {
            OfferBoost();
        }
    }

    private void OfferBoost() => UIManager.Instance.Push<BoostActivationPopup>()?.InitialSetup(m_Ability, RunActionCompleteCallback, null);

    private void OfferToFinishNow()
    {
        // Each hour begun counts in full, and at least one is charged: at 10 per hour, 90 minutes
        // left cost 20.
        int price = GenericDataManager.Instance.CompletionCostPerHour * Math.Max(1, (int)Math.Ceiling(m_Room.TimeLeft.TotalHours));
        LocalisationEnum name = m_Ability.BoostNameEnum;
        new StoreItem($"AbilityRoom:{name}", name, m_2DSpriteTemplate, null, consumable: true, [new BlueCoinCostItem(price)], [])
            .PurchaseWithConfirmationAndTopup(_ => FinishNow(), null, "");
    }

    private void FinishNow()
    {
        m_Ability.IncreaseBoostQuantity(1);
        KestraneSaveFile.Instance.Save();
        OfferBoost();
    }
}
