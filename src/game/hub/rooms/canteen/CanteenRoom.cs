namespace Zimbler.Hub;

/// <summary>Serves three boosts from stands, once the first of its beans is home. The Chef refills what Zimbler eats.</summary>
public sealed class CanteenRoom : OnlineShipRoom
{
    [Authored] private string m_CharacterSpitTrigger = "Spit";
    [Authored] private ShipConsumableActivator[] m_Consumables = [];
    [Authored] private SceneObject m_StoryBean = null!;

    public override void Initialize(bool lShouldStartUnlocked)
    {
        base.Initialize(lShouldStartUnlocked);
        foreach (ShipConsumableActivator stand in m_Consumables)
        {
            stand.Initialise(this);
            stand.DeactivateObject();
        }
    }

    public void PlayCharacterSpit(ShipConsumableActivator? stand)
    {
        ChefAnimationEvents? chef = Character?.GetComponentInChildren<ChefAnimationEvents>(includeInactive: true);
        chef?.SetConsumable(stand);

        // A word with him may cut it short, and the stand would stay empty.
        Character?.TriggerUniqueAnimation(m_CharacterSpitTrigger, () =>
        {
            if (chef is { ConsumablesWaiting: > 0, IsActiveAndEnabled: true })
            {
                PlayCharacterSpit(null);
            }
        });
    }

    public void ToggleStoryBean(bool shown) => m_StoryBean.SetActive(shown);

    public void ToggleConsumable(bool shown, int index) => m_Consumables.ElementAtOrDefault(index)?.SceneObject.SetActive(shown);

    // The hub counts the beans only after it has initialised its rooms.
    protected override void OnStart()
    {
        Array.ForEach(m_Consumables, stand => stand.SceneObject.SetActive(RoomCurrency is { AmountCollected: > 0 }));
        if (RoomCurrency is { AmountCollected: <= 0 })
        {
            Character?.ShowInCinemaRoom = false;
        }
    }
}
