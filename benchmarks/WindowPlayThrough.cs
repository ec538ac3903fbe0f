using Tests;

namespace Benchmarks;

/// <summary>The whole game, from an empty folder to the ending, played in a real window. Tells every few minutes what the program holds.</summary>
internal sealed class WindowPlayThrough : PlayThrough
{
    public const string Argument = "--play-through";

    private const double MinutesBetweenReports = 5;

    private readonly Audience m_Audience;
    private double m_Reported;

    private WindowPlayThrough(Audience audience)
    {
        m_Audience = audience;
        Stepped += audience.Attend;
        Stepped += ReportNowAndThen;
    }

    public static void Measure()
    {
        using var audience = new Audience(framesBetweenPictures: 60);
        using var game = new WindowPlayThrough(audience);
        Console.WriteLine($"minutes{Audience.Headings}");
        game.FromAnEmptyFolderToTheEnding();
        game.Report();
    }

    private void ReportNowAndThen()
    {
        if (Clock.Seconds - m_Reported > MinutesBetweenReports * 60)
        {
            Report();
        }
    }

    private void Report()
    {
        m_Reported = Clock.Seconds;
        Console.WriteLine($"{Clock.Seconds / 60,7:F0}{m_Audience.Holdings}");
    }
}
