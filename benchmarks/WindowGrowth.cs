using Tests;

namespace Benchmarks;

/// <summary>
/// Goes round between ship, map, level and summary in a real window, and tells now and then what the program holds.
/// Scene objects and listeners are counted by a test, which needs no window.
/// </summary>
internal sealed class WindowGrowth : ShipTest
{
    public const string Argument = "--growth";

    private const int Rounds = 50;
    private const int RoundsBetweenReports = 5;

    private readonly Audience m_Audience;

    private WindowGrowth(Audience audience)
    {
        m_Audience = audience;
        Stepped += audience.Attend;
    }

    public static void Measure()
    {
        using var audience = new Audience(framesBetweenPictures: 5);
        using var game = new WindowGrowth(audience);
        game.Play();
    }

    private void Play()
    {
        Files.Write($"levels/{FirstLevelScene}.course", """
            * run day-sounds meadows
            StartLine
            Wide coins
            Checkpoint
            Wide set
            Small 4
            Trampoline
            Finish
            """);
        Player.FramesPerSecond = 15f;
        Board(Save.Finished, () => MarkPlayed(4));
        Console.WriteLine($"{"rounds",6}{Audience.Headings}");
        for (int round = 1; round <= Rounds; round++)
        {
            Player.GoDown();
            Player.PlayToFinish();
            Player.LeaveSummary();
            Player.WaitUntil(() => Hub != null && IsFree);

            // The life grows back.
            Clock.Advance(3600);
            Player.Wait(1f);
            if (round % RoundsBetweenReports == 0)
            {
                Console.WriteLine($"{round,6}{m_Audience.Holdings}");
            }
        }
    }
}
