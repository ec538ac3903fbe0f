namespace Zimbler.Level;

/// <summary>A hoop that sends the pickups below it after the hero. They count themselves when they arrive.</summary>
public sealed class PickupModelCoinRing : LevelPickup
{
    private const float Pull = 200f;

    private static readonly List<PickupAttract> s_Pulled = new(16);

    [Authored] private ClipPlayer? m_Fade;

    protected override bool HidesWhenCollected => false;

    public override void OnPickup()
    {
        QuestManager.LevelQuestLog.LogCollectPickup(QuestCollectXPickups.ePickupType.CoinRing);
        GetComponentsInChildren(s_Pulled);
        s_Pulled.ForEach(static pulled => pulled.Attract(PlayerController.Instance.ModelPosition, Pull));
        s_Pulled.Clear();
        m_Fade?.Play();
        base.OnPickup();
    }
}
