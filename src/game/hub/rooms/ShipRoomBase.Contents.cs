/*
 * Ties a room to its resident and its bean displays. InitialiseCharacter, which Initialize runs
 * after the unlock, fetches the resident from the hub, adopts it and hooks
 * CharacterShipClickAction to its clicks. The bean methods pick displays and switch them on, with
 * the warp effect through WarpIn or without it in SetupBeans. Character stays null in a room
 * without a resident, and the methods that work on it then do nothing.
 */
namespace Zimbler.Hub;

// Who lives in a room: its resident and its beans.
public abstract partial class ShipRoomBase
{
    /// <summary>
    /// Each entry is the step up from its level: at level 2, costs of 10, 20 and 30 give 10 + 20 =
    /// 30. A level whose reward is still to be chosen counts too.
    /// </summary>
    public int CurrencySpentOnRoom => m_LevelData.Take(CurrentLevel).Sum(upgrade => upgrade.UpgradeCost.Cost);

    /// <summary>From now on the figure belongs to this room, and faces the camera as its parent does.</summary>
    public void Adopt(ShipCharacter character)
    {
        character.Transform.SetParent(m_CharacterParent);
        character.Transform.LocalRotation = Quaternion.Identity;
        character.SetCurrentRoom(this);
    }

    public void PlaceRoomCharacter(ShipHubController.RoomOffsets offset, ShipHubController.CharacterFacing facing, bool playEnter)
    {
        Character?.PlaceCharacter(Transform.Position.X, Transform.Position.Y, offset, facing, playEnter, null);
        Character?.SetCurrentRoom(this);
    }

    public void MoveRoomCharacter(ShipHubController.RoomOffsets offset, ShipHubController.CharacterFacing facing) =>
        Character?.MoveCharacter(Transform.Position.X, Transform.Position.Y, offset, facing, null);

    /// <summary>
    /// In a room without a resident the callback is not run.
    /// </summary>
    public void SetRoomCharacterState(ShipCharacter.States state, Action? callback) => Character?.SetCharacterState(state, callback);

    public void CharacterShipClickAction()
    {
        if (Character == null)
        {
            return;
        }

        Hub.SelectRoom(this);
        Hub.SetCameraState(ShipHubController.CameraState.CharacterView);
        if (!QuestManager.Instance.TryLaunchQuestForCharacter(m_CharacterID))
        {
            Hub.ZoomToSpeaker(Character, m_RoomCurrency is { AmountCollected: > 0 } ? Character.SayCatchphrase : Character.SayNoBeansCatchphrase);
        }

        Hub.ReturnToRoomAfterSpeech();
    }

    public bool HasCollectedType() => m_RoomCurrency != null && m_RoomCurrency == Hub.CollectedBeanType;

    public void SetupBeans() => All<ShipZimbleBeanActivator>().ForEach(display => display.Show(useWarpEffect: false));

    /// <summary>Warps in the beans that were brought home since the last visit.</summary>
    public void ShowCollectedBeans()
    {
        GameProgress.Instance.BeansCollectedSinceShip = 0;
        GameProgress.Instance.BeanTypeLastCollected = "";
        // Show measures these displays against the hub's BeanThreshold while that is 0 or more,
        // and against the collected amount otherwise.
        WarpIn(All<ShipZimbleBeanActivator>().FindAll(display => display.CurrencyType == Hub.CollectedBeanType));
    }

    public void StartWarpIn() => WarpIn(All<ShipZimbleBeanActivator>());

    public void SetCurrencySpent(int amount)
    {
        if (MaxLevel > 0)
        {
            m_RoomCurrency?.SetAmountSpent(amount);
        }
    }

    public void UpdateCurrencySpentOnRoom() => m_RoomCurrency?.IncrementAmountSpent(CurrencySpentOnRoom);

    private static void WarpIn(List<ShipZimbleBeanActivator> displays)
    {
        // Count calls Show on every display, where Any would stop at the first that came on. The
        // sound plays once, and only if a display has just come on.
        if (displays.Count(display => display.Show(useWarpEffect: true)) > 0)
        {
            Hub.PlayBeanWarpInAudio();
        }
    }

    private void InitialiseCharacter()
    {
        if (m_CharacterID == ShipHubController.ShipCharacters.None || Hub.GetCharacter(m_CharacterID) is not RoomCharacter resident)
        {
            return;
        }

        // Set before the placing below, because PlaceRoomCharacter works through Character.
        Character = resident;
        Adopt(resident);
        resident.ShipClickAction = CharacterShipClickAction;
        PlaceRoomCharacter(m_InitialCharacterOffset, m_InitialCharacterFacing, playEnter: false);
        resident.HideNotification();
        // With |= a locked room leaves the flag as it was instead of clearing it.
        resident.ShowInCinemaRoom |= Unlocked;
    }
}
