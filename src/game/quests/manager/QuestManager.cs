namespace Zimbler.Quests;

/// <summary>Knows which quests are on offer, and counts for them what happens outside a level. Rewards are paid by whoever shows them.</summary>
public sealed partial class QuestManager : SceneSingleton<QuestManager>
{
    public const int CurrentSectorMissions = 3;

    private static readonly LevelQuestLog s_NoLog = new(null);

    [Authored] private EventToast.ToastData[] m_ToastData = [];
    [Authored] private Sprite m_ToastIcon = null!;

    private readonly List<Quest> m_ActiveStoryQuests = [];
    private SectorQuests m_SectorQuests = new();
    private LevelQuests m_LevelQuests = new();
    private LevelQuestLog? m_LevelQuestLog;

    /// <summary>Before the quests are loaded, this is a log without entries.</summary>
    public static LevelQuestLog LevelQuestLog => Instance != null ? Instance.m_LevelQuestLog ?? s_NoLog : s_NoLog;

    public EventToast.ToastData RandomToastData => EventToast.Draw(m_ToastData);

    public Sprite ToastIcon => m_ToastIcon;

    private bool IsLoaded => m_LevelQuestLog != null;

    /// <summary>Like <see cref="GetAllQuestsForSector"/>, but also answers while the data is looked at without a running game.</summary>
    public static IReadOnlyList<Quest> MissionsOf(Sector sector) =>
        (Instance != null && Instance.IsLoaded ? Instance.m_SectorQuests : SectorQuests.PopulateFromStaticData()).GetAllQuestsForSector(sector);

    /// <summary>Called after each load of the quest file.</summary>
    public void OnLoadComplete()
    {
        m_SectorQuests = SectorQuests.PopulateFromStaticData();
        m_LevelQuests = LevelQuests.PopulateFromStaticData();
        m_LevelQuestLog?.Detach();
        m_LevelQuestLog = new LevelQuestLog(this);
        m_LevelQuestLog.Initialize(PlayerController.Instance);
        RefreshAvailableStoryQuests();
    }

    public IReadOnlyList<Quest> GetAllQuestsForSector(Sector sector) => m_SectorQuests.GetAllQuestsForSector(sector);

    /// <summary>A complete mission keeps its place until its reward is collected.</summary>
    public List<Quest> GetCurrentQuestsForSector(Sector sector) =>
        [.. GetAllQuestsForSector(sector).Where(quest => !quest.RewardCollected).Take(CurrentSectorMissions)];

    public int GetSectorQuestCount(Sector sector) => GetAllQuestsForSector(sector).Count;

    public IReadOnlyList<Quest> GetAllQuestsForLevel(LevelDefinition level) => m_LevelQuests.GetAllQuestsForLevel(level);

    public IReadOnlyList<Quest> GetAllQuestsForLevel(LevelField? level) => IsOnMap(level) ? GetAllQuestsForLevel(new LevelDefinition(level)) : [];

    public Quest? GetCurrentQuestForLevel(LevelDefinition level, bool ignoreAvailability) =>
        GetAllQuestsForLevel(level).FirstOrDefault(quest => (ignoreAvailability || quest.QuestIsAvailable) && !quest.IsComplete);

    public Quest? GetCurrentQuestForLevel(LevelField? level, bool ignoreAvailability) =>
        IsOnMap(level) ? GetCurrentQuestForLevel(new LevelDefinition(level), ignoreAvailability) : null;

    public IReadOnlyList<Quest> GetActiveStoryQuests()
    {
        RefreshAvailableStoryQuests();
        return m_ActiveStoryQuests;
    }

    /// <summary>The story tasks, then the missions of the sector and of the level that the track holds.</summary>
    public IEnumerable<Quest> GetAllActiveQuests()
    {
        List<Quest> quests = [.. GetActiveStoryQuests()];
        if (GeneratedTrackManager.Instance.CurrentLevelField is { } level && IsOnMap(level))
        {
            quests.AddRange(GetCurrentQuestsForSector(level.Sector));
            if (GetCurrentQuestForLevel(level, ignoreAvailability: false) is { } mission)
            {
                quests.Add(mission);
            }
        }

        return quests;
    }

    public Quest? GetQuest(string id) => QuestDataManager.Instance.AllQuests.FirstOrDefault(quest => quest.ID == id);

    public Quest? GetQuest(QuestID id) => QuestDataManager.Instance.AllQuests.FirstOrDefault(quest => quest.GetQuestIDObject == id);

    public bool CharacterHasQuest(ShipHubController.ShipCharacters character) => UntoldQuestOf(character) != null;

    public void SkipQuest(Quest quest) =>
        QuestSaveFile.Instance.AddToQuestProgress(quest, quest.GetTotalSubTaskCount - quest.GetCompleteSubTaskCount, skipped: true);

    protected override void OnDestroy() => m_LevelQuestLog?.Detach();

    /// <summary>A course that is played by itself has no place in the galaxy, and so no missions.</summary>
    private static bool IsOnMap([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] LevelField? level) => level?.Sector?.Planet?.SolarSystem != null;

    private Quest? UntoldQuestOf(ShipHubController.ShipCharacters character) =>
        GetActiveStoryQuests().FirstOrDefault(quest => quest.StoryData?.Character == character && !quest.IntroShown);

    private void RefreshAvailableStoryQuests()
    {
        m_ActiveStoryQuests.Clear();
        if (IsLoaded)
        {
            m_ActiveStoryQuests.AddRange(QuestDataManager.Instance.AllQuests.Where(quest =>
                quest.Category == Quest.eCategory.StoryTask && quest.QuestIsAvailable && !quest.RewardCollected));
        }
    }
}
