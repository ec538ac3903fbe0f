using static Zimbler.Hub.ShipHubController;

namespace Zimbler.Hub;

/// <summary>Where outfits are tried on: the plinth lifts Zimbler before a curtain of the outfit's rarity, and the wardrobe opens.</summary>
public sealed class CostumeRoom : ShipRoomBase
{
    [Authored] private string m_RoomActivationTrigger = "CostumeRoom_Activation";
    [Authored] private string m_RoomDeactivationTrigger = "CostumeRoom_Deactivation";
    [Authored] private string m_PlinthActivationTrigger = "Plinth_Activate";
    [Authored] private string m_PlinthDeactivationTrigger = "Plinth_Deactivate";
    [Authored] private string m_ActiveIdleState = "CostumeRoom_ActiveIdle";
    [Authored] private string m_InactiveIdleState = "CostumeRoom_InactiveIdle";
    [Authored] private Animator m_CostumeRoomAnimator = null!;
    [Authored] private float m_ActivationZoom;
    [Authored] private RoomOffsets m_CameraActivationOffset;
    [Authored] private Transform m_Plinth = null!;
    [Authored] private Vector3 m_ZimblerPlinthOffset;

    private Routine? m_SteppingDown;

    public enum CostumeTier { Common = 1, Uncommon, Rare, Epic }

    public Transform PlinthLocation => m_Plinth;

    public bool WardrobeIsOpen { get; private set; }

    public void SetCostumeTier(OutfitRarityData.eCostumeRarity rarity) =>
        m_CostumeRoomAnimator.SetInteger(nameof(CostumeTier), Enum.IsDefined((CostumeTier)rarity + 1) ? (int)rarity + 1 : (int)CostumeTier.Common);

    public void ActivatePlinth() => m_CostumeRoomAnimator.SetTrigger(m_PlinthActivationTrigger);

    /// <param name="onActive">Runs when the plinth is up, with the wardrobe open already.</param>
    /// <param name="onPopupClosed">Runs when the camera is back from the wardrobe.</param>
    public void ActivateRoom(Action? onActive, Action? onPopupClosed)
    {
        // The plinth can be clicked again before it is all the way down.
        m_SteppingDown?.Stop();
        SetWardrobeOpen(true);
        MoveRoomCharacter(RoomOffsets.CentreRight, CharacterFacing.Left);
        PlaceZimblerBesidePlinth();
        Hub.PlaceZimblerOnCostumePlinth(m_Plinth, m_ZimblerPlinthOffset);
        m_CostumeRoomAnimator.SetTrigger(m_PlinthDeactivationTrigger);
        FocusOnRoom(-1f, m_ActivationZoom, true, true, m_CameraActivationOffset, () =>
        {
            Hub.PreventAllInput();
            m_CostumeRoomAnimator.SetTrigger(m_RoomActivationTrigger);
            UIManager.Instance.Push<CostumeSelectionPopup>()?.Initialise(this, onPopupClosed);
            StartRoutine(WaitForAnimatorState(onActive, m_ActiveIdleState));
        });
    }

    public void DeactivateRoom(Action? callback)
    {
        SetWardrobeOpen(false);
        ShowTierOfCurrentOutfit();
        m_CostumeRoomAnimator.SetTrigger(m_RoomDeactivationTrigger);
        FocusOnRoom(-1f, 0f, false, true, RoomOffsets.Centre, callback);
        m_SteppingDown = StartRoutine(WaitForAnimatorState(PlaceZimblerBesidePlinth + (Action)ActivatePlinth, m_InactiveIdleState));
    }

    public IEnumerator<Wait> WaitForAnimatorState(Action? callback, string state)
    {
        while (callback != null && m_CostumeRoomAnimator.GetState().Name != state)
        {
            yield return Wait.NextFrame;
        }

        callback?.Invoke();
    }

    // A room starts only once it is open, be that at the hub's start or during the visit.
    protected override void OnStart()
    {
        ActivatePlinth();
        ShowTierOfCurrentOutfit();
    }

    /// <summary>Meanwhile the outfit's panel would cut through the mark above the Fashionista.</summary>
    private void SetWardrobeOpen(bool open)
    {
        WardrobeIsOpen = open;
        Character?.RefreshQuestState();
    }

    private void ShowTierOfCurrentOutfit() => SetCostumeTier(CharacterManager.Instance.CurrentCharacter.Rarity);

    private void PlaceZimblerBesidePlinth() => Hub.PlaceCharacter(ShipCharacters.Zimbler, this, RoomOffsets.CentreLeft, CharacterFacing.Right, playEnter: true, null);
}
