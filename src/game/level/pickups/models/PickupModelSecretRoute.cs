namespace Zimbler.Level;

/// <summary>The compass rose at the end of a hidden way.</summary>
public sealed class PickupModelSecretRoute : LevelPickup
{
    public override void OnPickup()
    {
        QuestManager.LevelQuestLog.LogCollectPickup(QuestCollectXPickups.ePickupType.SecretRoute);
        Game.Collect(this);

        // A hint or an award that shows already has the alert's place.
        if (UIManager.Instance.TopPanel is LevelHUD)
        {
            UIManager.Instance.Push<SecretAlertPopup>();
        }

        base.OnPickup();
    }
}
