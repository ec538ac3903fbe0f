/*
 * Holds tuning values of several kinds: prize machines, reminders, lives, XP, video counts and the
 * poster prize. The properties put an empty array or a default object in place of most absent
 * values, so that readers need fewer null checks. The prize machines alone decide whether the
 * payload has content.
 */
namespace Zimbler.Data;

/// <summary>The payload of <see cref="GenericDataManager"/>.</summary>
[JsonVersion("GenericDataCache.v1")]
public sealed class GenericDataCache : StaticDataCache
{
    private int m_CompletionCostPerHour;
    [JsonKey("_playerRemindersData")] private PlayerReminderData[]? m_PlayerRemindersData;
    [MinSize(1)] private ReplicatorData[]? m_ReplicatorsData;
    private LivesData m_LivesData = new();
    private XPData m_XPData = new();
    private int m_WeekdayVideoCount;
    private int m_WeekendVideoCount;
    [NotNull, Validate] private StoreItemIDField? m_PosterPrize;

    /// <summary>The price of each hour left when a timed task of the ship is finished at once.</summary>
    public int CompletionCostPerHour => m_CompletionCostPerHour;

    public PlayerReminderData[] PlayerRemindersData => m_PlayerRemindersData ?? [];

    public ReplicatorData[] ReplicatorsData => m_ReplicatorsData ?? [];

    /// <summary>
    /// Data may set the field to null in spite of its initialiser. The first read then stores a
    /// default object, so later readers share that one.
    /// </summary>
    public LivesData LivesData => m_LivesData ??= new();

    public XPData XPData => m_XPData ??= new();

    public int WeekdayVideoCount => m_WeekdayVideoCount;

    public int WeekendVideoCount => m_WeekendVideoCount;

    public StoreItemIDField? PosterPrize => m_PosterPrize;

    /// <summary>
    /// A payload with lives and reminders but no machine counts as empty, and the inherited Fault
    /// then refuses it when it is received.
    /// </summary>
    public override bool HasContent => ReplicatorsData.Length > 0;

    public override string ToString() => "GenericDataManager";

    /// <summary>One prize machine.</summary>
    public struct ReplicatorData
    {
        private ReplicatorRoom.eReplicatorColour m_Type;
        private EventID m_RelatedEvent;
        [NotNull, StringMinLength(3), PrizeBucket] private string? m_ItemBucketToUse;
        /// <summary>
        /// The array may be absent, but its elements may not be null. IntialPrizes still puts an
        /// empty field in the place of a null one, so the order of the spins holds, and it builds a
        /// new array on each read.
        /// </summary>
        [NotNull(Field = false, Elements = true), Validate] private StoreItemIDField[]? m_IntialPrizes;
        [Validate] private StoreTemplateField? m_PrizeWheel;
        private bool m_ActivateWithPremiumCurrency;
        /// <summary>
        /// Zero is allowed and makes a start free.
        /// </summary>
        [GteInt(0)] private int m_CostToStart;
        [Validate] private StoreTemplateField? m_BackupItem2DSpritePrefab;
        [Validate] private StoreTemplateField? m_BackupItem3DModelPrefab;

        public readonly ReplicatorRoom.eReplicatorColour Type => m_Type;

        public readonly EventID RelatedEvent => m_RelatedEvent;

        public readonly string ItemBucketToUse => m_ItemBucketToUse ?? "";

        /// <summary>The prizes of the first spins, in order.</summary>
        public readonly StoreItemIDField[] IntialPrizes => Array.ConvertAll(m_IntialPrizes ?? [], prize => prize ?? new());

        public readonly StoreTemplateField? PrizeWheel => m_PrizeWheel;

        /// <summary>Whether a start costs blue coins rather than coins.</summary>
        public readonly bool ActivateWithPremiumCurrency => m_ActivateWithPremiumCurrency;

        public readonly int CostToStart => m_CostToStart;

        public readonly StoreTemplateField? BackupItem2DSpriteTemplate => m_BackupItem2DSpritePrefab;

        public readonly StoreTemplateField? BackupItem3DModelTemplate => m_BackupItem3DModelPrefab;

        public override readonly string ToString() => $"Type: {m_Type}, Bucket: {m_ItemBucketToUse}";
    }

    /// <summary>A notification for a player who has been away.</summary>
    public struct PlayerReminderData
    {
        /// <summary>
        /// The keys in the data differ from the field names here, so a field can be renamed freely
        /// but a key only together with the data.
        /// </summary>
        [JsonKey("_reminderId")] private int m_Id;
        [JsonKey("_reminderMinHours")] private int m_MinHours;
        [JsonKey("_reminderTitle")] private string? m_Title;
        [JsonKey("_reminderText")] private string? m_Text;

        public readonly int ReminderId => m_Id;

        public readonly int ReminderMinHours => m_MinHours;

        public readonly string? ReminderTitle => m_Title;

        public readonly string? ReminderText => m_Text;
    }
}
