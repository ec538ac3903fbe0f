namespace Zimbler.Hub;

/// <summary>A stand of the canteen: its boost is switched on here, and Zimbler comes and eats it.</summary>
public sealed class ShipConsumableActivator : InRoomObject, IWritesTexts
{
    [Authored] private BoostID m_ConsumableID = null!;
    [Authored] private Animator m_Animator = null!;
    [Authored] private Transform m_ConsumableObjectParent = null!;
    [Authored] private Label m_QuantityText = null!;
    [Authored] private PriceTag m_Price = null!;
    [Authored] private SceneObject m_ActiveIcon = null!;
    [Authored] private string m_EnterTrigger = "Consumable{0}_Enter";
    [Authored] private string m_EatenTrigger = "Eaten";
    [Authored] private string m_InactiveState = "Consumable_Inactive";

    private CanteenRoom m_Room = null!;
    private BoostBase? m_Consumable;

    public void Initialise(CanteenRoom room)
    {
        OnDisable();
        (m_Room, m_Consumable) = (room, BoostManager.Instance.GetBoost(m_ConsumableID));
        if (m_Consumable == null)
        {
            return;
        }

        if (IsActiveAndEnabled)
        {
            OnEnable();
        }

        ShowAsActive(false);
        m_ConsumableObjectParent.DestroyChildren();
        m_Consumable.ActivateShipItem(m_ConsumableObjectParent);
        Generic.ForceLayer(m_ConsumableObjectParent.SceneObject, SceneObject.Layer);
    }

    public void PlayEnterAnimation() => m_Animator.SetTrigger(string.Format(m_EnterTrigger, Transform.SiblingIndex + 1));

    public void WriteTexts()
    {
        CostItem? cost = m_Consumable?.CostOfNextUse;
        m_QuantityText.Text = cost != null ? "" : $"x{m_Consumable?.BoostQuantity}";
        m_Price.SceneObject.SetActive(cost != null && !m_ActiveIcon.ActiveSelf);
        if (cost != null)
        {
            m_Price.Show(cost);
        }
    }

    public override void ShipClick()
    {
        base.ShipClick();
        if (m_Consumable is { IsLocked: false, BoostActive: false })
        {
            UIManager.Instance.Push<BoostActivationPopup>()?.InitialSetup(m_Consumable, OnActivated, null);
        }
    }

    // It listens only while it shows: a stand in a dark canteen hears nothing of its own end, and the boost would keep it for ever.
    protected override void OnEnable()
    {
        if (m_Consumable != null)
        {
            m_Consumable.OnQuantityChange -= ShowQuantity;
            m_Consumable.OnQuantityChange += ShowQuantity;
            WriteTexts();
        }
    }

    protected override void OnDisable() => m_Consumable?.OnQuantityChange -= ShowQuantity;

    private void ShowQuantity(int change) => WriteTexts();

    private void ShowAsActive(bool active)
    {
        m_QuantityText.SceneObject.SetActive(!active);
        m_ActiveIcon.SetActive(active);
        WriteTexts();
    }

    private void OnActivated()
    {
        ShipHubController hub = ShipHubController.Instance;
        var slot = Transform.SiblingIndex is var place and <= 2 ? (ShipHubController.RoomOffsets)place : ShipHubController.RoomOffsets.Left;
        hub.MoveCharacter(ShipHubController.ShipCharacters.Zimbler, m_Room, slot, ShipHubController.CharacterFacing.Right, () =>
        {
            m_Animator.SetTrigger(m_EatenTrigger);
            hub.CharacterUniqueAnimation(ShipHubController.ShipCharacters.Zimbler, "Eating", null);
        });
        StartRoutine(RefillOnceEaten());
        ShowAsActive(true);
        RunActionCompleteCallback();
    }

    private IEnumerator<Wait> RefillOnceEaten()
    {
        while (m_Animator.GetState().Name != m_InactiveState)
        {
            yield return Wait.NextFrame;
        }

        m_Room.PlayCharacterSpit(this);
    }
}
