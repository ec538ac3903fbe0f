using System.Globalization;

namespace Zimbler.Lifecycle;

// What is left of a run: the saved progress, and its lines in the analytics.
public sealed partial class GameController
{
    public LevelField? LastLevelCompleted { get; private set; }

    /// <summary>The hero has landed on the finish.</summary>
    public void SaveLevelData()
    {
        if (CurrentLevelField is not { } level)
        {
            return;
        }

        LevelField.LevelUserData record = level.PersistentData;
        GameProgress.Instance.HasPlayedFirstLevel = true;
        record.RawZimbleBeansCollected = ZimbleBeansRaw;
        record.RawCharactersCollected = CharactersRaw;
        record.LevelComplete |= SagaEnable;
        record.LevelPlayed = true;
        record.DateLastCompleted = Time.LocalNow.Ticks;
        record.NumberOfTimesCompleted++;
        record.RawSecretRoutesCollected = SecretRoutesRaw;
        record.RegisterHighScore(Hero.ScoreManager.LevelScore);
        CreditOutfit();
        PayIntoWallet();
        EventManager.Instance.IncrementEventPoints();
        QuestManager.Instance.OnLevelComplete();
        GameProgress.Instance.BeansCollectedSinceShip += ZimbleBeansCollected;
        GameProgress.Instance.BeanTypeLastCollected = level.Sector.Planet.CurrencyBGuid;
        if (EventLevel == EventID.None)
        {
            GameProgress.Instance.CurrentPlanet = level.Sector.Planet.Index;
            GameProgress.Instance.CurrentSector = level.Sector.Index;
        }

        LastLevelCompleted = level;

        // Written now, so that closing the game during the summary does not lose the run.
        KestraneSaveFile.Instance.Save(false);
    }

    /// <summary>Blue coins are kept only by a run that has found all that its mission asks for.</summary>
    public bool SaveBlueCoin() =>
        PickupModelBlueCoin.MissionOf(Track.CurrentLevelField) is { } mission
        && QuestManager.LevelQuestLog.GetTotalRunProgress(mission) >= mission.GetTotalSubTaskCount;

    public void UpdateCurrencyUI()
    {
        if (ShipHubController.Instance != null)
        {
            ShipHubController.Instance.UpdateShipHUD();
        }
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

    private static void CreditOutfit()
    {
        CharacterManager.CharacterData outfit = CharacterManager.Instance.CurrentCharacter;
        outfit.RewardXP(Hero.ScoreManager.LevelScore);
        outfit.IncrementRunsSinceLevelUp();
        Wallet.RunsToLevelUp++;
    }

    private void PayIntoWallet()
    {
        Wallet.CurrencyCoins += CoinsCollected;
        Wallet.CurrencyGems += SaveBlueCoin() ? BlueCoinsCollected : 0;
        Wallet.Resource1 += Resource1Collected;
        Wallet.Resource2 += Resource2Collected;
        Wallet.Resource3 += Resource3Collected;
        Wallet.EventCCurrency += EventCCurrencyCollected;
    }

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
