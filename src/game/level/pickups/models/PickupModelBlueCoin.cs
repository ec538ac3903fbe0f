namespace Zimbler.Level;

/// <summary>There only while the level's mission asks for blue coins.</summary>
public sealed class PickupModelBlueCoin : SpinningPickup
{
    [Authored] private SceneObject? m_CoinCatch;

    /// <summary>The level's present mission, if that is to collect blue coins.</summary>
    public static Quest? MissionOf(LevelField? level) =>
        QuestManager.Instance.GetCurrentQuestForLevel(level, ignoreAvailability: false)
            is QuestCollectXPickups { PickupType: QuestCollectXPickups.ePickupType.Resource4 } mission ? mission : null;

    public override void OnPickup()
    {
        Game.Collect(this);
        QuestManager.LevelQuestLog.LogCollectPickup(QuestCollectXPickups.ePickupType.Resource4);
        EffectPool.Play(m_CoinCatch, Transform.Position);
        base.OnPickup();
    }

    public void ActiveOnlyQuest()
    {
        if (LevelInPlay is { } level && MissionOf(level) == null)
        {
            SceneObject.SetActive(false);
        }
    }

    protected override void OnCreate() => EffectPool.Prepare(m_CoinCatch);

    protected override void OnEnable()
    {
        base.OnEnable();
        ActiveOnlyQuest();
    }
}
