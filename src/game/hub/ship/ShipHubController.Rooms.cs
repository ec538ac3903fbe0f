/*
 * Keeps the ship's rooms by ID, counts the open ones and gives guests' rooms a node beside the
 * ship. InitializeRooms, called from OnCreate, enters the authored rooms and initializes them one
 * by one. A guest's room joins later, when GetShipRoomByID misses it and AddEventRoom copies its
 * template, along with the guest's figure if there is one. Both ways end in InitializeRoom, which
 * raises the matching total and moves the parent of the nodes to the height of the top floor.
 */
namespace Zimbler.Hub;

// The rooms, and the nodes beside the ship at which the guests' rooms hang.
public sealed partial class ShipHubController
{
    private readonly Dictionary<RoomID, ShipRoomBase> m_ShipRoomDictionary = [];
    /// <summary>
    /// Indices of the children of m_EventRoomNodesParent that no room has taken. RandomEventRoomPos
    /// takes them out.
    /// </summary>
    private readonly List<int> m_FreeEventRoomNodes = [];
    /// <summary>
    /// The rooms that hold a node. It lets a room that asks again keep its node, although that is
    /// no longer free.
    /// </summary>
    private readonly List<EventRoom> m_ActiveEventRooms = [];

    [Authored] private ClipPlayer? m_ShipGrowthTimeline;
    [Authored] private Transform m_RoomParent = null!;
    [Authored] private SceneObject m_LockedRoomTemplate = null!;
    [Authored] private EventRoomTemplate[] m_EventRoomTemplates = [];
    [Authored] private Transform m_EventRoomNodesParent = null!;

    /// <summary>Open from the start. The hero is at home in the first.</summary>
    [Authored] private RoomID[] m_InitialRooms = [];

    /// <summary>Bottom floor first, then the guests'.</summary>
    public Dictionary<RoomID, ShipRoomBase>.ValueCollection Rooms => m_ShipRoomDictionary.Values;

    public ClipPlayer? ShipGrowthTimeline => m_ShipGrowthTimeline;

    /// <summary>The floors that show, those with a placeholder among them.</summary>
    public int TotalUnlockedRooms { get; private set; }

    public int TotalUnlockedEventRooms { get; private set; }

    /// <summary>A new placeholder at every read.</summary>
    public SceneObject LockedRoomObject => m_LockedRoomTemplate.Copy(m_RoomParent.Parent);

    /// <summary>
    /// Moves nothing by itself: the guests' nodes only follow the new height at the next
    /// UpdateEventRoomsPosition.
    /// </summary>
    public void IncrementTotalUnlockedRooms() => TotalUnlockedRooms++;

    public void IncrementTotalEventRooms() => TotalUnlockedEventRooms++;

    /// <summary>A guest's room is made at the first request during its event.</summary>
    public ShipRoomBase? GetShipRoomByID(RoomID? id)
    {
        // The steps run from known to new. An authored room that is not in the dictionary yet is
        // returned as it is, neither entered nor initialized. The last step may add to the
        // dictionary, so a guest's room must not be first requested inside a loop over Rooms: the
        // loop would throw.
        ShipRoomBase? room = id == null ? null
            : m_ShipRoomDictionary.GetValueOrDefault(id) ?? FindAuthoredRoom(id) ?? AddEventRoom(id);
        if (room == null)
        {
            s_Log.WriteWarning("[ShipHubController] Unable to find room with ID {0}", id?.ID);
        }

        return room;
    }

    /// <summary>
    /// Searches only the rooms already entered: it makes no guest's room and logs no miss.
    /// </summary>
    public ShipRoomBase? GetShipRoomByID(string id) => Rooms.LastOrDefault(room => room.ID.ID == id);

    public T? GetShipRoom<T>()
        where T : ShipRoomBase => Rooms.OfType<T>().FirstOrDefault();

    public bool ShipRoomUnlocked(string id) => GetShipRoomByID(id) is { Unlocked: true };

    /// <summary>The pod of a guest who has left is locked, but waits for nothing.</summary>
    public bool ReadyToUnlockRoom() => Rooms.Any(room => room is { ReadyToUnlock: true, IsEventRoom: false });

    /// <summary>
    /// The last match wins, so a guest's room goes before a floor, and a higher floor before a
    /// lower one.
    /// </summary>
    public ShipRoomBase? GetRoomByCurrencyType() => Rooms.LastOrDefault(room => room.SceneObject.ActiveInHierarchy && room.HasCollectedType());

    public void ShowBeansInRooms()
    {
        foreach (ShipRoomBase room in Rooms.Where(room => room.SceneObject.ActiveInHierarchy))
        {
            room.ShowCollectedBeans();
        }
    }

    public void SetCurrencySpent(ShipRoomBase room, int amount) => room.SetCurrencySpent(amount);

    public void UpdateZimbleBeansSpentOnRoom(ShipRoomBase room) => room.UpdateCurrencySpentOnRoom();

    public void ShowRoomBeans(ShipRoomBase room) => room.SetupBeans();

    public Transform? EventNode(int index) => index >= 0 && index < m_EventRoomNodesParent.ChildCount ? m_EventRoomNodesParent.GetChild(index) : null;

    /// <summary>The node that the room's event has saved, or else a free one, which it then saves.</summary>
    public Transform? RandomEventRoomPos(EventRoom room)
    {
        if (room.Event is not { } visit)
        {
            return null;
        }

        // A new node is drawn only if the saved one is not free and this room does not hold it
        // already. With 0 and 2 free and 1 saved, a room without a node draws 0 or 2, while the
        // room that holds 1 keeps it.
        if (!m_FreeEventRoomNodes.Contains(visit.RoomNode) && !m_ActiveEventRooms.Contains(room))
        {
            if (m_FreeEventRoomNodes.Count == 0)
            {
                Logger.Error($"[ShipHubController] No node is free for {room}.");
                return null;
            }

            visit.RoomNode = m_FreeEventRoomNodes[Chance.Range(0, m_FreeEventRoomNodes.Count)];
        }

        // False for a room that asks again, so it is not listed twice.
        if (m_FreeEventRoomNodes.Remove(visit.RoomNode))
        {
            m_ActiveEventRooms.Add(room);
        }

        return EventNode(visit.RoomNode);
    }

    /// <summary>
    /// The first floor lies at 0, hence the minus one: four floors put the nodes at 3 * 8.5 = 25.5.
    /// </summary>
    public void UpdateEventRoomsPosition() => m_EventRoomNodesParent.Position = new Vector3(0f, (TotalUnlockedRooms - 1) * m_ROOM_HEIGHT, 0f);

    public void Validate(ValidationResultBuilder result)
    {
        if (result.Valid)
        {
            // Reads the authored rooms and not the dictionary, which holds one room for an ID and
            // so could not show a duplicate.
            result.LogDuplicates(AuthoredRooms().ToArray(), room => room.ID, room => $"Room ID, {room.ID}, used multiple times");
        }
    }

    private List<ShipRoomBase> AuthoredRooms()
    {
        List<ShipRoomBase> rooms = [];
        // Inactive ones count too, since InitializeRooms switches all floors off before it
        // collects the rooms.
        m_RoomParent.GetComponentsInChildren(rooms, includeInactive: true);
        return rooms;
    }

    private ShipRoomBase? FindAuthoredRoom(RoomID id) => AuthoredRooms().FindLast(authored => authored.ID == id);

    private void InitializeRooms()
    {
        foreach (Transform floor in m_RoomParent.Children)
        {
            floor.SceneObject.SetActive(false);
        }

        AuthoredRooms().ForEach(room => m_ShipRoomDictionary.TryAdd(room.ID, room));
        // Filled before the first room is initialized, so that a room which asks for its node then
        // finds them.
        m_FreeEventRoomNodes.AddRange(Enumerable.Range(0, m_EventRoomNodesParent.ChildCount));
        // A copy, because a guest's room made during the loop would change the dictionary under
        // it.
        foreach (ShipRoomBase room in Rooms.ToArray())
        {
            InitializeRoom(room);
        }
    }

    private void InitializeRoom(ShipRoomBase room)
    {
        // Must come before the counting, which goes by the state that the room has afterwards. A
        // locked room counts in neither total.
        room.Initialize(m_InitialRooms.Contains(room.ID));
        if (room is { Unlocked: true, IsEventRoom: true })
        {
            IncrementTotalEventRooms();
        }
        else if (room.Unlocked)
        {
            IncrementTotalUnlockedRooms();
        }

        UpdateEventRoomsPosition();
    }

    private EventRoom? AddEventRoom(RoomID id)
    {
        // The guest's event must be on; otherwise there is no room, and GetShipRoomByID logs the
        // miss.
        if (Array.Find(m_EventRoomTemplates, guest => guest.m_RoomTemplate.ID == id && guest.m_RoomTemplate.Event is { ShouldBeActive: true }) is not { } template)
        {
            return null;
        }

        // Below the ship, so that both leave with its scene, whoever asked for them.
        if (template.m_CharacterTemplate != null)
        {
            m_ShipCharacters.Add(template.m_CharacterTemplate.Copy(Transform));
        }

        EventRoom room = template.m_RoomTemplate.Copy(Transform);
        // Entered before it is initialized, so that a request for the same ID in the meantime
        // finds this room and makes no second one.
        m_ShipRoomDictionary.Add(id, room);
        InitializeRoom(room);
        return room;
    }

    // Rooms share their kinds of bean, so all are zeroed before any adds its own.
    private void SetZimbleBeansSpent()
    {
        foreach (ShipRoomBase room in Rooms)
        {
            room.SetCurrencySpent(0);
        }

        foreach (ShipRoomBase room in Rooms)
        {
            room.UpdateCurrencySpentOnRoom();
        }
    }

    public sealed class EventRoomTemplate
    {
        public EventRoom m_RoomTemplate = null!;
        public RoomCharacter? m_CharacterTemplate;
    }
}
