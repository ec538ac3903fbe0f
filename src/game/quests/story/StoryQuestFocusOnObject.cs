/*
 * Points the ship's camera at the machine chosen by m_Object and marks it with arrows for a
 * moment. DoAction finds the room through RoomNames and the spot through TargetIn; when the camera
 * arrives, ShowArrows places the arrows and HideArrowsRoutine removes them. If the room is missing
 * or shut, or lacks the expected component, nothing moves, but the chain still goes on.
 */
namespace Zimbler.Quests;

/// <summary>The camera zooms in on one of the ship's machines.</summary>
public sealed class StoryQuestFocusOnObject : InspectableStoryQuestAction
{
    public const string CockpitRoomID = "Cockpit";
    public const string CostumeRoomID = "Costume";
    public const string ShopRoomID = "Shop";
    public const string ReplicatorRoomID = "Replicator";

    /// <summary>A machine's origin is at its foot, and a camera that low would slip into the room below.</summary>
    private const float LowestLook = 3f;
    private const float ArrowDelay = 0.1f;
    /// <summary>
    /// Counted from the same moment as ArrowDelay, which leaves about one second after the delay.
    /// </summary>
    private const float ArrowSeconds = 1.1f;

    private float m_ZoomAmount = -15;
    private eObject m_Object;

    public StoryQuestFocusOnObject()
    {
    }

    public StoryQuestFocusOnObject(eObject machine) => m_Object = machine;

    /// <summary>
    /// The numbers index RoomNames, so both must keep the same order: Shop is 2 and finds
    /// ShopRoomID.
    /// </summary>
    public enum eObject
    {
        Scanner,
        CostumePodium,
        Shop,
        Replicator,
    }

    /// <summary>The room of each <see cref="eObject"/>.</summary>
    public static IReadOnlyList<string> RoomNames { get; } = [CockpitRoomID, CostumeRoomID, ShopRoomID, ReplicatorRoomID];

    public eObject Object => m_Object;

    public override eType Type => eType.FocusOnObject;

    /// <summary>Calls back at once, while the camera is still on its way.</summary>
    public override void DoAction(Action? callback, object[] parameters)
    {
        if (Hub.GetShipRoomByID(RoomNames.ElementAtOrDefault((int)m_Object) ?? "") is { Unlocked: true } room && TargetIn(room) is { } target)
        {
            // In a room at height 10, a machine at 11 is looked at as if at 13. The arrows get
            // this raised point too.
            target.Y = MathF.Max(target.Y, room.Transform.Position.Y + LowestLook);
            Hub.SelectRoom(room);
            Hub.MoveCameraTo(new Vector3(target.X, target.Y, m_ZoomAmount), PanTime, true, () => ShowArrows(target));
        }

        callback?.Invoke();
    }

    private static void ShowArrows(Vector3 target)
    {
        // A viewport position depends on where the camera stands, so it is taken only after the
        // move.
        Vector3 inView = Hub.ShipCamera.WorldToViewport(target);
        ArrowAlert arrows = UIGameElements.ShowAlertArrows(inView.X, inView.Y);
        arrows.SetShowDelaySeconds(ArrowDelay);
        // The routine runs on the arrows themselves and so needs no other object to stay alive.
        arrows.StartRoutine(HideArrowsRoutine(arrows, Hub.ShipCamera.Transform));
    }

    /// <summary>They leave early when the camera does.</summary>
    private static IEnumerator<Wait> HideArrowsRoutine(ArrowAlert arrows, Transform camera)
    {
        Vector2 start = camera.Position.AsVector2();
        // The 0.1 is a squared distance, so a shift of about 0.32 ends the wait. The null check
        // covers a camera destroyed meanwhile.
        for (float left = ArrowSeconds; left > 0f && camera != null && Vector2.DistanceSquared(camera.Position.AsVector2(), start) < 0.1f; left -= Time.DeltaTime)
        {
            yield return Wait.NextFrame;
        }

        arrows.SceneObject.Destroy();
    }

    /// <summary>
    /// A missing component gives null, and adding an offset to null keeps it null, so DoAction
    /// skips the move.
    /// </summary>
    private Vector3? TargetIn(ShipRoomBase room) => m_Object switch
    {
        eObject.Scanner => room.GetComponent<CockpitRoom>()?.NavigationMachineLocation.Position + (Vector3.UnitY * 1.5f),
        eObject.CostumePodium => room.GetComponent<CostumeRoom>()?.PlinthLocation.Position + Vector3.UnitY,
        eObject.Shop => room.GetComponent<ShopRoom>()?.ShopMachineTransform.Position,
        _ => room.GetComponent<ReplicatorRoom>()?.ReplicatorMachineTransform.Position,
    };
}
