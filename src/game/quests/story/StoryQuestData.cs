namespace Zimbler.Quests;

/// <summary>What a story task has beyond a mission: an icon, a reward and scenes on the ship.</summary>
public sealed class StoryQuestData
{
    private bool m_DailyChallenge;
    private int m_Priority;
    private eIconType m_Icon;
    private StoreItemIDField? m_Reward;
    private InspectableStoryQuestAction.eType m_ActionType;
    [NotNull(Elements = true)] private InspectableStoryQuestAction[]? m_ClickActions = [];
    [NotNull(Elements = true)] private InspectableStoryQuestAction[]? m_CompletionActions = [];

    public StoryQuestData()
    {
    }

    public StoryQuestData(bool dailyChallenge) => m_DailyChallenge = dailyChallenge;

    /// <summary>The number is the index of the icon's picture.</summary>
    public enum eIconType
    {
        BlackHole, Cyclops, ZimblemonB1, ZimblemonB2, ExclamationMark, Replicator, ScanPlanet, Spider, Star, Upgrade,
        Fashionista, GameshowHost, Engineer, Map, Resource1, Resource2, Resource3, CyclopsSilhouette, Bat, Worm,
        HoleMonster, Biclops, Coin, CoinTrail, Trampoline, Button, Switch, Fireworks, Consumable1, Consumable2,
        Consumable3, X2, X3, X4, X5, X6, X7, X8, X9, CriticalHit,
        Bubbles, ZimblemonB3, Fashionista1, Fashionista2, Scientist, FashionistaNewCostume, FashionistaUpgrade, DJ, Gems, Shop,
        ReplicatorNewCostumes, ReplicatorNewSilver, ReplicatorNewGold, ReplicatorNewPrism,
    }

    public bool ShowReward => !m_DailyChallenge;

    public int Priority => m_Priority;

    public eIconType Icon => m_Icon;

    public StoreItemIDField? StoreItemIDField => m_Reward;

    public StoreItem? Reward => m_Reward?.StoreItem;

    /// <summary>Played when the task is introduced or its icon is clicked.</summary>
    public InspectableStoryQuestAction[] ClickActions => m_ClickActions ?? [];

    /// <summary>Played when the reward is collected.</summary>
    public InspectableStoryQuestAction[] CollectionActions => m_CompletionActions ?? [];

    /// <summary>Who offers the task: the first to speak, or else the ship.</summary>
    public ShipHubController.ShipCharacters Character =>
        ClickActions.Concat(CollectionActions).OfType<StoryQuestCharacterDialogue>().FirstOrDefault()?.Character
        ?? ShipHubController.ShipCharacters.AI;

    /// <summary>For a content tool: a new action of the chosen kind, which belongs to no scene yet.</summary>
    public InspectableStoryQuestAction? AddStoryQuestAction() => m_ActionType switch
    {
        InspectableStoryQuestAction.eType.CharacterDialogue => new StoryQuestCharacterDialogue(),
        InspectableStoryQuestAction.eType.FocusOnObject => new StoryQuestFocusOnObject(),
        _ => null,
    };
}
