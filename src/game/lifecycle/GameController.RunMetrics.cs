using System.Globalization;

namespace Zimbler.Lifecycle;

// A run's lines in the analytics.
public sealed partial class GameController
{
    public void LogFirstCompletionMetrics()
    {
        if (CurrentLevelField is not { } level)
        {
            return;
        }

        KestraneMetrics.LogEventWithParameters("LevelComplete", new()
        {
            ["LevelCompleted"] = Track.CurrentLevelMeta?.Name ?? "",
            ["RunsToLevelComplete"] = Text(level.PersistentData.NumberOfDeathsSinceLastComplete),
            ["DaysSinceLevelComplete"] = DaysSince(level.Prev?.PersistentData.DateFirstCompleted),
            ["TimeToLevelComplete"] = Text((int)m_TimeToCompleteLevel),
        });
    }

    public void LogSectorCompletionMetrics()
    {
        if (CurrentLevelField is not { Sector: var sector } || Track.CurrentLevelMeta?.Name == "W1.L0")
        {
            return;
        }

        KestraneMetrics.LogEventWithParameters("SectorComplete", new()
        {
            ["SectorCompleted"] = sector.InspectorName ?? "",
            ["RunsToSectorComplete"] = Text(sector.NumberOfRuns),
            ["DaysSinceSectorComplete"] = DaysSince(sector.Prev?.PersistentData.SectorCompletedTime),
        });
    }

    public void LogRunStatsMetric(bool levelFinished)
    {
        if (CurrentLevelField == null)
        {
            return;
        }

        KestraneMetrics.LogEventWithParameters("LevelExit", new()
        {
            ["RunLevel"] = Track.CurrentLevelMeta?.Name ?? "",
            ["RunCurrencyA"] = Text(CoinsCollected),
            ["RunCurrencyB"] = Text(ZimbleBeansCollected),
            ["Score"] = Text(Hero.ScoreManager.LevelScore),
            ["CoinSequencesCompleted"] = Text(CoinSetsCollected),
            ["RunEndedEarly"] = levelFinished ? "No" : "Yes",
            ["RunDeathCount"] = Text(m_DeathsDuringLevel),
            ["RunAverageFPS"] = Text(m_TimeToCompleteLevel > 0f ? Maths.RoundToInt(m_RunFrameCount / m_TimeToCompleteLevel) : 0),
        });
    }

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    private static string DaysSince(long? utcTicks) =>
        utcTicks is > 0 and long then ? TimeSpan.FromTicks(Time.UtcNow.Ticks - then).TotalDays.ToString("0.####", CultureInfo.InvariantCulture) : "0";

    private void LogRunStart()
    {
        if (CurrentLevelField is not { } level)
        {
            return;
        }

        KestraneMetrics.LogEventWithParameters("RunStart", new()
        {
            ["CurrentCharacter"] = CharacterManager.Instance.CurrentCharacter.CurrentCostume,
            ["CurrentCurrencyA"] = Text(Wallet.CurrencyCoins),
            ["CurrentCurrencyB"] = Text(level.Sector.Planet.PlayersZimbleBeans),
            ["LevelName"] = Track.CurrentLevelMeta?.Name ?? "",
        });
    }
}
