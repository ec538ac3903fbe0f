using System.Globalization;
using System.IO.Enumeration;
using Xunit.Abstractions;

namespace Tests;

/// <summary>
/// A <see cref="Monkey"/> has the whole game for a while, the program is killed and the clock jumps. After each such burst
/// a sensible player must be able to start and finish a level. The seed also decides how far the game has come, and on which day.
/// </summary>
public sealed partial class StrandingTests(ITestOutputHelper output) : StoryTest(withEvents: true)
{
    private const int Bursts = 2;
    private const int FramesOfABurst = 700;

    /// <summary>Weeks of the three guests, and both holidays.</summary>
    private static readonly DateTime[] s_Days = [new(2026, 3, 5), new(2026, 3, 12), new(2026, 3, 19), new(2026, 12, 22), new(2027, 2, 10)];

    private readonly SortedSet<string> m_Screens = [];
    private Random m_Whim = null!;
    private Monkey m_Monkey = null!;
    private int m_Restarts;

    /// <summary>ZIMBLER_MONKEYS chooses others, as "17" or "100-399".</summary>
    public static TheoryData<int> Seeds => Environment.GetEnvironmentVariable("ZIMBLER_MONKEYS")?.Split(',').SelectMany(Span) is { } chosen
        ? [.. chosen]
        : [0, 8, 13, 23];

    [Theory]
    [MemberData(nameof(Seeds))]
    public void NoInputStrandsThePlayer(int seed)
    {
        m_Whim = new Random(seed);
        m_Monkey = new Monkey(m_Whim, this);
        Clock.UtcNow = DateTime.SpecifyKind(s_Days[m_Whim.Next(s_Days.Length)], DateTimeKind.Utc).AddHours(m_Whim.Next(24));
        ShortenTheCourses();
        Prepare(beat: seed % (LastBeat + 3));
        Player.Patience = 3f;
        Player.Launch();
        Stepped += SetMeans;
        for (int burst = 0; burst < Bursts; burst++)
        {
            Burst(staysAboard: m_Whim.Next(2) == 0);
            FinishALevel();
        }

        output.WriteLine($"{m_Monkey.DeedCount} deeds, {m_Restarts} restarts, on {string.Join(' ', m_Screens)}");
    }

    private static IEnumerable<int> Span(string span)
    {
        int[] ends = Array.ConvertAll(span.Split('-'), end => int.Parse(end, CultureInfo.InvariantCulture));
        return Enumerable.Range(ends[0], ends[^1] - ends[0] + 1);
    }

    /// <summary>What the ship and the story take from a level stays in it.</summary>
    private void ShortenTheCourses()
    {
        foreach (string file in Files.List().Where(file => FileSystemName.MatchesSimpleExpression("levels/s*.course", file)).ToArray())
        {
            string[] words = Files.Read(file)!.Split('\n').SelectMany(row => row.Split("//")[0].Split(' ', '@', ':')).ToArray();
            string IfUsed(string word, string? with = null) => words.Contains(word) ? with ?? word : "";
            Files.Write(file, $"""
                * run
                StartLine
                Wide coins {IfUsed("tutorial", "| tutorial:steering,5@0,0,2")}
                Checkpoint
                Wide {IfUsed("bean", "bean:0")} {IfUsed("crew")}
                Finish
                """);
        }
    }

    /// <summary>Beat 0 is an empty folder, and those after the last one a game that has ended.</summary>
    private void Prepare(int beat)
    {
        if (beat == 0)
        {
            BeginWithTheFirstRun();
            return;
        }

        SaveBefore(Math.Min(beat, LastBeat));
        if (beat > LastBeat)
        {
            BootInto(LastBeat);
            Player.Quit();
        }
    }

    /// <summary>Now and then the sensible player takes a few steps, or the monkey would seldom get past a loot box or into a level.</summary>
    /// <param name="staysAboard">It begins on a ship at rest, and he is led back from the map.</param>
    private void Burst(bool staysAboard)
    {
        for (int steps = 0; staysAboard && steps < 200 && !(IsInTheHub && IsAtRest); steps++)
        {
            Try(Answer);
        }

        double zeal = 1;
        for (int frame = 0; frame < FramesOfABurst; frame++)
        {
            switch (m_Whim.Next(1000))
            {
                case < 2:
                    StartAgain();
                    break;
                case < 4:
                    JumpInTime();
                    break;
                case < 300 when staysAboard && IsInTheHub && Map.IsOpen && IsAtRest:
                    m_Monkey.LetGo();
                    Do("back to the ship", () => Player.Press(Key.Escape));
                    break;
                case < 12 when !(staysAboard && IsInTheHub && IsAtRest):
                    m_Monkey.LetGo();
                    for (int steps = m_Whim.Next(1, 12); steps > 0; steps--)
                    {
                        Try(Answer);
                    }

                    break;
                case < 40 when IsInTheHub && !Map.IsOpen && IsAtRest:
                    VisitARoom();
                    break;
                case < 40 when IsInALevel && Hero.GameRunning && Top is LevelHUD:
                    m_Monkey.LetGo();
                    m_Monkey.Note("steers off the way");
                    Try(Player.Die);
                    break;
                case >= 980:
                    zeal = m_Whim.Next(2) == 0 ? 1 : 0.25;
                    break;
            }

            m_Monkey.Meddle(zeal);
            Player.Wait(1f / Player.FramesPerSecond);
            m_Screens.Add(IsUp ? $"{Top?.GetType().Name}" : "");
            AssertNoErrors();
        }

        m_Monkey.LetGo();
    }

    /// <summary>Once: some have the money for all that is for sale, and some have one life or none.</summary>
    private void SetMeans()
    {
        if (IsUp)
        {
            Stepped -= SetMeans;
            if (m_Whim.Next(3) > 0)
            {
                (Wallet.CurrencyCoins, Wallet.CurrencyGems) = (20_000, 500);
            }

            if (m_Whim.Next(2) == 0)
            {
                LivesManager lives = LivesManager.Instance;
                (lives.NumberOfLives, lives.TimeForNextLife) = (m_Whim.Next(2), Clock.UtcNow.AddMinutes(lives.MinutesForLife).Ticks);
            }
        }
    }

    /// <summary>Left to himself, he would hardly ever get to the upper floors.</summary>
    private void VisitARoom()
    {
        ShipRoomBase[] open = [.. Hub.Rooms.Where(room => room.Unlocked)];
        string room = open[m_Whim.Next(open.Length)].ID.ID;
        m_Monkey.LetGo();
        Player.Wait(0.2f);
        if (IsInTheHub && !Map.IsOpen && IsAtRest)
        {
            m_Monkey.Note($"is put into {room}");
            Enter(room);
        }
    }

    private void StartAgain()
    {
        bool kills = m_Whim.Next(4) > 0;
        m_Monkey.LetGo();
        m_Monkey.Note(kills ? "kill" : "quit");
        (kills ? () => Player.Kill() : (Action)Player.Quit)();
        if (m_Whim.Next(2) == 0)
        {
            JumpInTime();
        }

        m_Restarts++;
        Player.Launch();
    }

    private void JumpInTime()
    {
        double hours = Math.Pow(400, m_Whim.NextDouble()) * (m_Whim.Next(4) == 0 ? -1 : 1);
        m_Monkey.Note($"the clock jumps by {hours:0} hours");
        Clock.UtcNow += TimeSpan.FromHours(hours);
    }

    private void AssertNoErrors()
    {
        if (Logged.FindIndex(entry => entry.IsError) is >= 0 and int first)
        {
            Assert.Fail($"{Logged[first].Message}\nafter:\n{m_Monkey.LastDeeds}");
        }

        Logged.Clear();
    }
}
