namespace Tests;

/// <summary>
/// A stranger plays the whole game, from an empty data folder to the last door. He goes by what the game shows and marks, acts only
/// through pointer and keys, and takes a person's time. In each turn he answers what has come up, or else takes one step of his own.
/// </summary>
public partial class PlayThrough : StoryTest
{
    private const float FramesBetweenLevels = 30f;

    /// <summary>
    /// With the frames in which he looks, aims and presses, a click takes him two thirds of a second. While something moves that he has to
    /// wait for, his hand is on its way already.
    /// </summary>
    private const float SecondsForAStep = 0.25f;

    /// <summary>He reads along while it is typed, and needs this much more.</summary>
    private const float SecondsToReadASpeech = 0.7f;
    private const double MostSecondsBetweenLevels = 360;

    /// <summary>After how many levels he closes the game, and for how many hours.</summary>
    private static readonly Dictionary<int, int> s_Breaks = new() { [6] = 5, [13] = 26, [26] = 7 * 24, [34] = 22 };

    private readonly int m_Seed = int.TryParse(Environment.GetEnvironmentVariable("ZIMBLER_STRANGER"), out int seed) ? seed : 1;
    private readonly SimulatedLimits m_Limits = Environment.GetEnvironmentVariable("ZIMBLER_CLUMSY") == null ? SimulatedLimits.Person : SimulatedLimits.Clumsy;
    private readonly Logbook m_Book = new();
    private readonly Novelties m_Novelties = new();

    /// <summary>What was new in and after each level of the map.</summary>
    private readonly List<List<string>> m_News = [];

    private (int Coins, int Gems)? m_Purse;
    private double m_LastFrame;
    private double m_LastLevel;

    public PlayThrough()
        : base(withEvents: true)
    {
        BeginWithTheFirstRun();
        Chance.Seed(m_Seed);
        Stepped += KeepAccounts;
        OnSight = m_Book.Write;
        Player.BeforeEveryStep = () =>
        {
            Player.Wait(Top is SpeechPopup ? SecondsToReadASpeech : MathF.Max(SecondsForAStep - (float)m_Book.Waited, 0f));
            m_Book.EndWait();
        };
    }

    private static LevelField? NextLevel => LevelManager.Instance[0].SelectMany(planet => planet).SelectMany(sector => sector)
        .FirstOrDefault(level => !level.PersistentData.LevelPlayed);

    private static bool IsInALevel => Game.state is GameController.State.Calibration or GameController.State.Intro or GameController.State.LevelGameplay;

    [Fact]
    public void FromAnEmptyFolderToTheEnding()
    {
        m_Book.TurnTo("The Drift");
        Start();
        while (TakeATurn())
        {
            Assert.True(Clock.Seconds - m_LastLevel < MostSecondsBetweenLevels, $"He is stuck under {Top}:\n{m_Book.LastLines}");
        }

        Assert.Equal((LastBeat, 39), (Story, m_News.Count));
        Assert.Equal([], QuestDataManager.Instance.AllQuests.Where(quest => quest is { Category: Quest.eCategory.StoryTask, RewardCollected: false })
            .Select(task => $"{task.ID}: {task.GetCompleteSubTaskCount} of {task.GetTotalSubTaskCount}"));
        AssertHeDidAllThatIsOffered();
        AssertItWasAGoodGame();
    }

    public override void Dispose()
    {
        m_Book.Dispose();
        base.Dispose();
    }

    private void AssertHeDidAllThatIsOffered() => Assert.All(
        [
            "collects a task", "collects a mission", "upgrades a room", "spins the wheel", "changes his outfit", "levels an outfit", "takes a boost",
            "uses a skill", "upgrades a skill", "buys in the shop", "watches an advert", "takes a guest's prize", "chases the King", "quits", "is killed",
            "runs with a boost", "finishes a chase",
        ],
        deed => Assert.True(m_Book.Whole[deed] > 0, $"He never {deed}."));

    private void AssertItWasAGoodGame()
    {
        Figures whole = m_Book.Whole;
        Assert.InRange(whole.ShareInLevels, 0.6, 1);
        Assert.InRange(whole.LongestWait, 0, 60);
        Assert.All(LevelManager.Instance.Levels, level => Assert.InRange(level.PersistentData.NumberOfTimesCompleted, 0, 2));
        Assert.All(m_News.Zip(m_News.Skip(1)), two => Assert.NotEmpty(two.First.Concat(two.Second)));

        // Most coins find something to buy, and what he wants most he can soon pay.
        Assert.InRange(whole["coins spent"], whole["coins earned"] * 3 / 5, whole["coins earned"]);
        Assert.InRange(whole["runs while saving for his outfit"], 0, 12);
    }

    /// <summary>False when nothing is left to do.</summary>
    private bool TakeATurn()
    {
        if (IsInALevel)
        {
            PlayLevel();
        }
        else if (!StaysAtRest())
        {
            Answer();
            Player.Wait(0.1f);
        }
        else if (s_Breaks.TryGetValue(m_News.Count, out int hours) && m_Done.Add($"break {m_News.Count}"))
        {
            Note("quits");
            Player.Quit();
            Clock.UtcNow += TimeSpan.FromHours(hours);
            Start();
        }
        else
        {
            NoteNews(m_Novelties.Aboard());
            return Map.IsOpen ? StepOnTheMap() : StepAboard();
        }

        return true;
    }

    /// <summary>One scene may follow another after a frame or two.</summary>
    private bool StaysAtRest()
    {
        for (int frame = 0; frame < 3 && IsAtRest; frame++)
        {
            Player.Wait(1f / FramesBetweenLevels);
        }

        return IsAtRest;
    }

    private void Start()
    {
        (m_Book.Pastime, m_Purse, Player.FramesPerSecond) = (Pastime.Booting, null, FramesBetweenLevels);
        Player.Launch();
        Player.WaitUntil(() => Game != null && InitialLoadingScreen.Instance == null && (IsInALevel || (Hub != null && Hub.IsShown)));
        (m_Book.Pastime, m_Purse) = (Pastime.Story, (Wallet.CurrencyCoins, Wallet.CurrencyGems));
    }

    private void KeepAccounts()
    {
        m_Book.Pass(Clock.Seconds - m_LastFrame);
        m_LastFrame = Clock.Seconds;
        if (m_Purse is var (coins, gems))
        {
            Book("coins", Wallet.CurrencyCoins - coins);
            Book("blue coins", Wallet.CurrencyGems - gems);
            m_Purse = (Wallet.CurrencyCoins, Wallet.CurrencyGems);
        }

        void Book(string money, int change)
        {
            if (change != 0)
            {
                m_Book.Count($"{money} {(change > 0 ? "earned" : "spent")}", Math.Abs(change));
                m_Book.Write($"    {change:+0;-0} {money}");
            }
        }
    }

    private void Note(string deed, object? what = null)
    {
        m_Book.Count(deed);
        m_Book.Write($"{deed} {what}");
    }

    private void NoteNews(string[] news)
    {
        if (news.Length > 0)
        {
            m_News.LastOrDefault()?.AddRange(news);
            m_Book.Write($"new: {string.Join(", ", news)}");
        }
    }
}
