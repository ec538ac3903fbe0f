namespace Zimbler.Lifecycle;

// What a finished run leaves in the saved progress.
public sealed partial class GameController
{
    public LevelField? LastLevelCompleted { get; private set; }

    /// <summary>The hero has landed on the finish. The run is written at once and whole, so that closing the game during the summary loses nothing.</summary>
    public void SaveLevelData()
    {
        if (CurrentLevelField is { } level)
        {
            KestraneSaveFile.Instance.ChangeAsOne(() =>
            {
                RecordRun(level);
                KestraneSaveFile.Instance.Save(false);
            });
        }
    }

    /// <summary>For developers: marks a level as finished with the beans of the tally. What that holds of other levels is not this one's.</summary>
    public void SaveLevelDataCollectEverything(LevelField? level)
    {
        if (level != null)
        {
            MarkFinished(level.PersistentData, ZimbleBeansRaw & ((1L << level.ZimbleBeansInLevel) - 1));
        }
    }

    /// <summary>Blue coins are kept only by a run that has found all that its mission asks for.</summary>
    public bool SaveBlueCoin() =>
        PickupModelBlueCoin.MissionOf(Track.CurrentLevelField) is { } mission
        && QuestManager.LevelQuestLog.GetTotalRunProgress(mission) >= mission.GetTotalSubTaskCount;

    private void RecordRun(LevelField level)
    {
        LevelField.LevelUserData record = level.PersistentData;
        GameProgress progress = GameProgress.Instance;
        progress.HasPlayedFirstLevel = true;
        if (!record.LevelComplete)
        {
            LogFirstCompletionMetrics();
        }

        MarkFinished(record, ZimbleBeansRaw);
        record.RawCharactersCollected = CharactersRaw;
        record.RawSecretRoutesCollected = SecretRoutesRaw;
        record.NumberOfTimesCompleted++;
        record.RegisterHighScore(Hero.ScoreManager.LevelScore);
        record.OnLevelComplete();
        CreditOutfit();
        PayIntoWallet();
        EventManager.Instance.IncrementEventPoints();
        progress.BeansCollectedSinceShip += ZimbleBeansCollected;
        progress.BeanTypeLastCollected = level.Sector.Planet.CurrencyBGuid;
        QuestManager.Instance.OnLevelComplete();
        CompleteIfDue(level.Sector);
        if (EventLevel == EventID.None)
        {
            progress.RememberOnMap(level.Sector);
        }

        LastLevelCompleted = level;
    }

    private static void MarkFinished(LevelField.LevelUserData record, long beans)
    {
        if (!record.LevelComplete)
        {
            record.DateFirstCompleted = Time.UtcNow.Ticks;
        }

        record.DateLastCompleted = Time.LocalNow.Ticks;
        record.RawZimbleBeansCollected = beans;

        // In this order: playing this very level may be what begins the saga.
        record.LevelPlayed = true;
        record.LevelComplete |= Instance.SagaEnable;
    }

    private void CompleteIfDue(Sector sector)
    {
        Sector.SectorUserData record = sector.PersistentData;
        if (!record.SectorComplete && sector.AllLevelsComplete && sector.NumSectorMissionsRewardCollected >= sector.NumMissionsToUnlockNext)
        {
            LogSectorCompletionMetrics();
            (record.SectorCompletedTime, record.SectorComplete) = (Time.UtcNow.Ticks, true);
        }
    }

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
}
