namespace Zimbler.Level;

/// <summary>The compass rose at the end of a hidden way.</summary>
public sealed class PickupModelSecretRoute : LevelPickup
{
    public override void OnPickup()
    {
        QuestManager.LevelQuestLog.LogCollectPickup(QuestCollectXPickups.ePickupType.SecretRoute);
        Game.Collect(this);
        base.OnPickup();
    }
}
