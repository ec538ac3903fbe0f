namespace Zimbler.StandIns;

/// <summary>Stands in for the log that turns a run into quest progress: nothing is counted.</summary>
public static class LevelQuestLog
{
    public static int? GetTotalRunProgress(Quest quest) => null;

    public static void LogCollectPickup(QuestCollectXPickups.ePickupType type)
    {
    }

    public static void LogCollectCoinSet()
    {
    }

    public static void LogScorePoints(int points)
    {
    }

    public static void LogMultiplierReached(int multiplier)
    {
    }

    public static void LogInteractObject(ScoreAwarder.eCategory kind)
    {
    }

    public static void LogShootEnemy(EnemyHandler.eEnemyType type)
    {
    }

    public static void LogCriticalHit()
    {
    }
}
