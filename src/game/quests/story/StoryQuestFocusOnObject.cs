namespace Zimbler.Quests;

/// <summary>The camera zooms in on one of the ship's machines.</summary>
public sealed class StoryQuestFocusOnObject : InspectableStoryQuestAction
{
    public const string CockpitRoomID = "Cockpit";
    public const string CostumeRoomID = "Costume";
    public const string ShopRoomID = "Shop";
    public const string ReplicatorRoomID = "Replicator";

    private float m_ZoomAmount = -15;
    private eObject m_Object;

    public enum eObject
    {
        Scanner,
        CostumePodium,
        Shop,
        Replicator,
    }

    /// <summary>The room of each <see cref="eObject"/>.</summary>
    public static IReadOnlyList<string> RoomNames { get; } = [CockpitRoomID, CostumeRoomID, ShopRoomID, ReplicatorRoomID];

    public float ZoomAmount => m_ZoomAmount;

    public eObject Object => m_Object;
}
