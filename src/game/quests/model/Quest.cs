namespace Zimbler.Quests;

/// <summary>A goal for the player. This is its definition; the progress is in <see cref="QuestSaveFile"/>.</summary>
public abstract partial class Quest : IValidatable, INamedInData
{
    private const int MaxShownRestrictions = 2;

    private bool m_CheckCompleteOnlyFinish;
    [NotNull, Validate] private QuestIDField? m_QuestID;
    private int m_QuestLevel = 1;
    private eCategory m_Category;
    private eQuestXPType m_XPAwardType;
    private StoreItemIDField? m_MissionReward;
    private StoryQuestData? m_StoryData;
    private List<CharacterManager.eTags>? m_CostumeTags;
    [NotNull(Elements = true), MinSize(1)] private QuestAppearanceTrigger[]? m_Conditions;
    [NonSerialized] private List<QuestRestriction>? m_Restrictions;

    /// <summary>The guid, which is also the key of the saved record.</summary>
    public string ID => m_QuestID?.Guid ?? "";

    public QuestID? GetQuestIDObject => m_QuestID?.QuestID;

    public string? Name => GetQuestIDObject is { } id ? id.ID : null;

    public eCategory Category => m_Category;

    /// <summary>The number of the kind in content tools. One that they don't offer has none.</summary>
    public eQuestType? QuestType => Enum.TryParse(GetType().Name["Quest".Length..], out eQuestType type) ? type : null;

    public int Level => m_QuestLevel;

    public eQuestXPType XPAwardType => m_XPAwardType;

    public StoryQuestData? StoryData => m_StoryData;

    /// <summary>The outfit must carry all of these for a run to count.</summary>
    public IReadOnlyList<CharacterManager.eTags> CostumeTags => m_CostumeTags ?? [];

    public QuestAppearanceTrigger[] AppearanceTriggers => m_Conditions ?? [];

    public bool QuestIsAvailable => AppearanceTriggers.All(condition => condition?.GetIfTriggered() ?? true);

    public bool CheckCompleteOnlyFinish => m_CheckCompleteOnlyFinish;

    public virtual bool MustBeDoneInOneLevel => false;

    public virtual bool MustBeDoneWithoutDying => false;

    public abstract int GetTotalSubTaskCount { get; }

    public int GetCompleteSubTaskCount => QuestSaveFile.Instance.GetQuestProgress(this);

    public bool IsComplete => GetCompleteSubTaskCount >= GetTotalSubTaskCount;

    public float FractionComplete => GetTotalSubTaskCount > 0 ? (float)GetCompleteSubTaskCount / GetTotalSubTaskCount : 1f;

    public int PercentageComplete => GetTotalSubTaskCount > 0 ? (int)(GetCompleteSubTaskCount * 100f / GetTotalSubTaskCount) : 100;

    /// <summary>A task that was done before anybody asked for it needs no introduction.</summary>
    public bool IntroShown
    {
        get
        {
            if (!QuestSaveFile.Instance.GetHasQuestIntroBeenShown(this) && IsComplete)
            {
                IntroShown = true;
            }

            return QuestSaveFile.Instance.GetHasQuestIntroBeenShown(this);
        }

        set => QuestSaveFile.Instance.SetHasQuestIntroBeenShown(this, value);
    }

    public bool RewardCollected => QuestSaveFile.Instance.HasQuestRewardBeenCollected(this);

    public int GetStarsAward => m_Category == eCategory.LevelMission ? 1 : 0;

    public StoreItem? CompletionReward => m_Category == eCategory.StoryTask ? m_StoryData?.Reward : m_MissionReward?.StoreItem;

    public bool HasBeenLoaded => m_Restrictions != null;

    public IReadOnlyList<QuestRestriction> Restrictions => m_Restrictions ?? [];

    public bool CurrentlyValidForRestrictions => Restrictions.All(restriction => restriction.CurrentlyValidForRestriction);

    /// <summary>Whether a run that started now, in this outfit and at this hour, would count.</summary>
    public bool CountsThisRun => CurrentlyValidForRestrictions && CostumeTags.All(tag => CharacterManager.Instance.CurrentCharacter.HasTag(tag));

    public int RestrictionCount => Restrictions.Count + (MustBeDoneInOneLevel ? 1 : 0) + (MustBeDoneWithoutDying ? 1 : 0);

    /// <summary>The sector that a sector mission belongs to: that of its first condition.</summary>
    public Sector? MissionSector =>
        m_Category == eCategory.SectorMission && AppearanceTriggers is [SectorUnlockedAppearanceTrigger first, ..] ? first.Sector : null;

    /// <summary>The level that a level mission belongs to.</summary>
    public LevelDefinition? MissionLevel => m_Category != eCategory.LevelMission ? null : AppearanceTriggers
        .OfType<LevelAppearanceTrigger>()
        .FirstOrDefault(condition => condition is CurrentLevelAppearanceTrigger or LevelUnlockedAppearanceTrigger)?.Level;

    internal string? RestrictionProblem => RestrictionCount > MaxShownRestrictions && m_Category != eCategory.LevelMission
        ? $"Quest {Name} has {RestrictionCount} restrictions. Currently the UI is only able to show a maximum of 2 per quest"
        : null;

    public int GetXPAward(int shipLevel) => QuestDataManager.Instance.GetQuestXPReward(m_XPAwardType, shipLevel);

    /// <summary>Whether a run that has brought the task so far would complete it.</summary>
    public virtual bool IsMetBy(int progress) => progress >= GetTotalSubTaskCount;

    public void OnPostLoad()
    {
        m_Restrictions = [];
        PopulateRestrictions(m_Restrictions);
    }

    public void Validate(ValidationResultBuilder result)
    {
        if (!result.Valid)
        {
            return;
        }
        OnPostLoad();
        if (RestrictionProblem is { } problem)
        {
            result.LogError(problem);
        }
    }

    public override string ToString() => Name ?? "";

    protected virtual void PopulateRestrictions(List<QuestRestriction> restrictions)
    {
    }
}
