/*
 * Opens and closes rooms and keeps their floors in place. InitialiseUnlock sets the starting state
 * during Initialize, and Unlock and Lock change it, restacking the floors unless it is an event
 * room. FlowUnlock wraps Unlock with the hub's counts, the clip and WatchUnlock, which calls back
 * at the end. A locked room with a placeholder has its floor switched on but is itself switched
 * off, so StackFloors still gives it a slot.
 */
namespace Zimbler.Hub;

// A room's parent is its floor. The floors of open rooms are stacked without gaps, and the cockpit's rides on top.
public abstract partial class ShipRoomBase
{
    public const float UnlockSeconds = 10f;

    private const string CockpitID = "Cockpit";

    [Authored] private ClipPlayer? m_RoomUnlockFlow;

    private SceneObject? m_LockedRoomObject;

    /// <summary>What shows in place of a locked room that has an open one above it.</summary>
    public SceneObject? LockedRoomObject
    {
        // FlowUnlock destroys the placeholder without clearing the field, so readers such as
        // FindShownObject come through this test.
        get => m_LockedRoomObject != null ? m_LockedRoomObject : null;
        set
        {
            // The room owns what it is given: a second placeholder is destroyed and the first one
            // stays.
            if (m_LockedRoomObject != null || value == null)
            {
                value?.Destroy();
                return;
            }

            m_LockedRoomObject = value;
            value.Transform.SetParent(Floor);
            value.Transform.Position = Transform.Position;
            SceneObject.SetActive(false);
            Floor.SceneObject.SetActive(true);
        }
    }

    /// <summary>
    /// False without room data, or when the level is not found or has not been played.
    /// </summary>
    public bool ReadyToUnlock => !Unlocked && m_RoomData?.LevelToUnlock.FindLevel(LevelManager.Instance) is { PersistentData.LevelPlayed: true };

    /// <summary>A guest's room has its node for a floor, and is its own while it has none.</summary>
    private Transform Floor => m_IsEventRoom && Transform.Parent == Hub.Transform ? Transform : Transform.Parent ?? Transform;

    public virtual void Unlock()
    {
        m_UserData?.Unlocked = true;
        Floor.SceneObject.SetActive(true);
        if (m_IsEventRoom)
        {
            return;
        }

        // Floors earlier in sibling order lie below. Opening the floor at index 3 while index 1 is
        // switched off gives the room at index 1 a placeholder.
        foreach (Transform below in Floor.Parent!.Children[..Floor.SiblingIndex].ToArray().Where(floor => !floor.SceneObject.ActiveSelf))
        {
            if (below.GetComponentInChildren<ShipRoomBase>(includeInactive: true) is not { } locked)
            {
                Logger.Warning($"[ShipRoomBase] No room in {below.Name}.");
            }
            else if (m_ID.ID != CockpitID && locked.LockedRoomObject == null)
            {
                locked.LockedRoomObject = Hub.LockedRoomObject;
                Hub.IncrementTotalUnlockedRooms();
            }
        }

        StackFloors();
    }

    public void Lock()
    {
        m_UserData?.Unlocked = false;
        Floor.SceneObject.SetActive(false);
        if (!m_IsEventRoom)
        {
            StackFloors();
        }
    }

    /// <summary>Opens the room with its sequence. The camera stays frozen afterwards, for the caller to free.</summary>
    public void FlowUnlock(Action? lPostUnlockCallback, bool lUseFollowCamera)
    {
        Unlock();
        if (m_IsEventRoom)
        {
            Hub.IncrementTotalEventRooms();
        }
        else if (m_LockedRoomObject != null)
        {
            // Its floor was counted when the placeholder came.
            m_LockedRoomObject.Destroy();
            SceneObject.SetActive(true);
        }
        else
        {
            Hub.IncrementTotalUnlockedRooms();
            Hub.ShipGrowthTimeline?.PlayFromStart();
        }

        Hub.ShowAllRooms();
        Hub.PreventCameraMovement();
        Hub.UpdateEventRoomsPosition();
        SetupBeans();
        Character?.ShowInCinemaRoom = true;
        m_RoomUnlockFlow?.PlayFromStart();
        // The hub runs the routine, so it does not hang on this room being switched on.
        Hub.StartRoutine(WatchUnlock(lPostUnlockCallback, lUseFollowCamera));
    }

    public virtual void PostUnlockActions()
    {
    }

    private void InitialiseUnlock(bool unlocked)
    {
        // Comes before any use of Floor, which for an event room is the node once it hangs there
        // and the room itself while it is still under the hub.
        if (m_IsEventRoom)
        {
            HangAtNode();
        }

        if (!unlocked && !m_IsEventRoom)
        {
            Floor.LocalPosition = new Vector3(0f, Floor.SiblingIndex * ShipHubController.m_ROOM_HEIGHT, 0f);
            Floor.SceneObject.SetActive(false);
        }
        else if (unlocked && (m_IsEventRoom || Hub.GetShipRoomByID(CockpitID) is not { } cockpit || Floor.SiblingIndex <= cockpit.Floor.SiblingIndex))
        {
            Unlock();
        }
    }

    private void HangAtNode()
    {
        // Without a running or due event, or without a node from the hub, the room stays under its
        // present parent.
        if (this is EventRoom { Event: { ShouldBeActive: true } or { EventInProgress: true } } guests && Hub.RandomEventRoomPos(guests) is { } node)
        {
            Transform.SetParent(node);
            (Transform.LocalPosition, Transform.LocalRotation, Transform.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        }
    }

    private void StackFloors()
    {
        int below = 0;
        foreach (Transform floor in Floor.Parent!.Children)
        {
            // Only floors that are switched on take a slot: with 0, 2 and 3 on, they land at 0, 1
            // and 2 room heights. The others keep their old position.
            if (floor.SceneObject.ActiveSelf)
            {
                floor.LocalPosition = new Vector3(0f, below++ * ShipHubController.m_ROOM_HEIGHT, 0f);
            }
        }
    }

    private IEnumerator<Wait> WatchUnlock(Action? callback, bool followed)
    {
        yield return Wait.NextFrame;
        Transform camera = Hub.ShipCamera.Transform;
        Transform? node = m_RoomUnlockFlow?.GetComponent<CameraFollowNode>()?.Node;
        // The wait lasts UnlockSeconds even when there is no clip or node, so the callback does
        // not depend on either.
        for (float elapsed = 0f; elapsed < UnlockSeconds; elapsed += Time.DeltaTime)
        {
            if (followed && node != null)
            {
                Hub.SetCameraPosition(node.Position);
                camera.Rotation = node.Rotation;
            }

            yield return Wait.NextFrame;
        }

        // The node may have turned the camera, so it is set straight before the callback. Its
        // position stays where the node left it.
        camera.Rotation = Quaternion.Identity;
        PostUnlockActions();
        callback?.Invoke();
    }
}
