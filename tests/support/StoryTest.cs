namespace Tests;

/// <summary>The game with its story, and a player who does whatever a beat asks of him.</summary>
public abstract class StoryTest : ShipTest
{
    protected const int LastBeat = 22;

    /// <summary>For each beat from the first on, how many levels have been played when it is due.</summary>
    private static readonly int[] s_LevelsBefore = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 13, 14, 17, 20, 23, 26, 27, 30, 33, 38, 39];

    /// <summary>The story tasks, with the beats that introduce and collect them.</summary>
    private static readonly (string Task, int Told, int Collected)[] s_Tasks =
    [
        ("FirstBeans", 3, 6), ("Shopping", 5, 99), ("101", 6, 8), ("ScanCinderglass", 12, 99), ("102", 13, 14), ("Shield", 15, 99),
        ("ScanLanternDeep", 17, 99), ("103", 18, 19), ("LastDoor", 21, 22),
    ];

    protected StoryTest(bool withEvents = false)
        : base(withEvents, withStory: true) => Player.FramesPerSecond = 10f;

    protected static float Story => GameProgress.GetCheckpoint(0);

    protected static PlanetMenuController Map => PlanetMenuController.Instance;

    protected static UIPanel? Top => UIManager.Instance.TopPanel;

    protected static ArrowAlert? Arrow => Top?.GetComponentInChildren<ArrowAlert>();

    /// <summary>The story has nothing more to say, and ship or map is the player's.</summary>
    protected static bool IsAtRest => Map.IsOpen ? Map is { AcceptsInput: true, AllowClicking: true } && (Map.AllowSwiping || Missions.IsOpen) : IsFree && Hub.IsIdle;

    protected static LevelSelectQuestsUI Missions => Top!.GetComponentInChildren<LevelSelectQuestsUI>(includeInactive: true)!;

    /// <summary>What he has answered, in order: a speech with its speaker, a popup by its class, a thing that was pointed at by its name.</summary>
    protected List<string> Answered { get; } = [];

    /// <summary>Runs when something has come up, with a name for it, before he answers.</summary>
    protected Action<string>? OnSight { get; set; }

    /// <summary>Runs in every turn in which the story holds him.</summary>
    protected Action? Meanwhile { get; set; }

    /// <summary>All that the story gives or opens.</summary>
    protected static string Belongings => string.Join(' ', (IEnumerable<object>)
    [
        $"story:{Story} coins:{Wallet.CurrencyCoins} gems:{Wallet.CurrencyGems} endless:{GameProgress.Instance.InfiniteLivesDuration.Value}",
        $"wears:{CharacterManager.Instance.CurrentCharacter.DefaultCostume}",
        $"labelled:{Room("LastDoor").Transform.Find("Body/Main Switch/Label")!.SceneObject.ActiveSelf}",
        .. Hub.Rooms.Where(room => room.Unlocked).Select(room => $"{room}:{room.CurrentLevel}"),
        .. BoostManager.Instance.Boosts.Where(boost => !boost.IsLocked).Select(boost => $"{boost.BoostID.ID}:{boost.BoostQuantity}"),
        .. ((string[])["Silver", "Gold", "Prism"]).Select(colour => $"{colour}:{ReplicatorRoom.ReplicatorUserData(colour).Tokens}"),
        .. ((string[])["MossCap", "Bellringer", "GlassKnight", "Starcloak"]).Select(CharacterManager.Instance.GetCharacter)
            .Where(outfit => outfit!.Unlocked).Select(outfit => $"{outfit!.DefaultCostume}:{outfit.XP}"),
        .. LevelManager.Instance[0].Where(planet => planet.PersistentData.PlanetUnlocked).Select(planet => $"planet:{planet.Index}"),
    ]);

    /// <summary>Leaves a data folder in which all earlier beats have been seen and this one is due.</summary>
    protected void SaveBefore(int beat, bool withBeans = true)
    {
        if (beat == 1)
        {
            return;
        }

        Player.Launch();
        Player.WaitUntil(() => Hub != null && Hub.IsShown);
        Finish(s_LevelsBefore[beat - 2], withBeans);
        OpenEarnedRooms();
        LevelManager.Instance[0].PersistentData.ReachedSpaceship = true;
        LevelManager.Instance[0][0].PersistentData.PlanetUnlocked = true;
        foreach (Sector sector in LevelManager.Instance[0].SelectMany(planet => planet))
        {
            sector.PersistentData.RewardGivenOut = sector.LevelsComplete == sector.LevelsInSector;
        }

        foreach ((string id, int told, int collected) in s_Tasks)
        {
            Quest task = QuestManager.Instance.GetQuest(id)!;
            task.IntroShown = told < beat;
            if (collected < beat)
            {
                QuestSaveFile.Instance.CollectQuest(task);
            }
        }

        GameProgress.SetCheckpoint(0, beat - 1);
        GameProgress.SetCheckpoint(2, beat > 4 ? 1f : 0f);
        RecordOf("Replicator").CurrentLevel = beat > 8 && withBeans ? 1 : 0;
        PlayOnTo(beat, withBeans);
    }

    /// <summary>Marks the levels up to a beat as finished once, and quits.</summary>
    protected void PlayOnTo(int beat, bool withBeans = true)
    {
        Finish(s_LevelsBefore[beat - 1], withBeans);
        Player.Quit();
    }

    /// <summary>Starts the program, and plays along until the beat is over.</summary>
    protected void BootInto(int beat, Func<bool>? until = null)
    {
        Player.Launch();
        Player.WaitUntil(() => Hub != null && Hub.IsShown && InitialLoadingScreen.Instance == null);
        Follow(beat, until);
    }

    /// <param name="until">What ends it, if that is not the story coming to rest.</param>
    protected void Follow(int beat, Func<bool>? until = null)
    {
        for (double end = Clock.Seconds + (150f * (1f + beat - Story)); Story < beat || !(until?.Invoke() ?? IsAtRest); Player.Wait(0.2f))
        {
            Assert.True(Clock.Seconds < end, $"Beat {beat} is stuck under {Top}, at {Story}, after {string.Join(", ", Answered.TakeLast(4))}.");
            Meanwhile?.Invoke();
            Answer();
        }

        Assert.Equal(beat, Story);
        Assert.All(s_Tasks.Where(task => task.Told == beat), task => Assert.True(QuestManager.Instance.GetQuest(task.Task)!.IntroShown));
        Assert.All(s_Tasks.Where(task => task.Collected == beat && QuestManager.Instance.GetQuest(task.Task) is not QuestCollectCurrencyB { IsComplete: false }),
            task => Assert.True(QuestManager.Instance.GetQuest(task.Task)!.RewardCollected));
    }

    /// <summary>Each once, for one star.</summary>
    private static void Finish(int levels, bool withBeans)
    {
        GameProgress progress = GameProgress.Instance;
        foreach (LevelField level in LevelManager.Instance.Levels.Take(levels))
        {
            level.Sector.Planet.PersistentData.PlanetUnlocked = level.Sector.PersistentData.SectorUnlocked = true;
            level.PersistentData.LevelPlayed = level.PersistentData.LevelComplete = true;
            level.PersistentData.SetZimbleBeanData(withBeans ? (1L << level.ZimbleBeansInLevel) - 1 : 0);
            (progress.CurrentPlanet, progress.CurrentSector, progress.HasPlayedFirstLevel) = (level.Sector.Planet.Index, level.Sector.Index, true);
        }

        Wallet.AddStars((ushort)(levels - Wallet.Stars));
    }

    /// <summary>The wardrobe shows how an outfit is levelled up, and cannot be left before that.</summary>
    protected bool IsHeldToLevelUp => !Player.CanClick("Wear") && Player.CanClick("Buy Level");

    /// <summary>Answers what has come up, if it is ready for that.</summary>
    protected virtual void Answer()
    {
        switch (Top)
        {
            case SpeechPopup { CurrentState: IntroOutroPanel.PanelStates.Active } speech:
                Player.WaitUntil(() => !speech.GetComponentInChildren<TextTyper>()!.IsTyping);
                Do(Player.Read(speech.Transform.Find("Body/Name")!), () => Player.ClickAt(0.5f, 0.9f));
                break;
            case RewardPopup or CostumeRewardPopup or TextAlertPopup or ComingSoonPopup when Player.CanClick("OK"):
                Do(Top.GetType().Name, () => Player.Click("OK"));
                break;
            case CostumeSelectionPopup { CurrentState: IntroOutroPanel.PanelStates.Active } when IsHeldToLevelUp:
                Do("Level", () => Player.Click("Buy Level"));
                break;
            case ShopBundlePopup or CostumeSelectionPopup { CurrentState: IntroOutroPanel.PanelStates.Active }:
                Do(Top.GetType().Name, () => Player.Press(Key.Escape));
                break;
            case ReplicatorPopup when Player.CanClick("Spin"):
                Player.Wait(2f);
                Do("Wheel", () => Player.Click("Spin"));
                break;
            case LootBoxPopup box when box.GetComponentInChildren<LootBoxOpener>() != null:
                Do("Box", () => Player.OpenBox());
                break;
            case NavigationHUD when Arrow != null:
                Do("Missions", () => Player.Click("Quests"));
                break;
            case ShipHUD when Hub.TakesClicks && Arrow?.Target is { } target && Player.CanClick(target):
                Do(target.Name, () => Player.Click(target));
                break;
        }
    }

    protected void Do(string what, Action deed)
    {
        OnSight?.Invoke(what);
        Answered.Add(what);
        deed();
    }
}
