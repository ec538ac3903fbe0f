/*
 * Logs the pickup under the type its subclass passes in, collects it, and leaves the flight to a
 * PickupAttract below it.
 */
namespace Zimbler.Level;

/// <summary>One of the three resources.</summary>
public abstract class ResourcePickup(QuestCollectXPickups.ePickupType questType) : SpinningPickup
{
    /// <summary>
    /// At distance 10, each tick of 1/60 s adds 150 / 10 = 15 to the speed.
    /// </summary>
    private const float m_AttractSpeed = 150f;

    public override void OnPickup()
    {
        QuestManager.LevelQuestLog.LogCollectPickup(questType);
        Game.Collect(this);
        base.OnPickup();
    }

    [Callable]
    public void FlyToPlayer() => GetComponentInChildren<PickupAttract>()?.Attract(PlayerController.Instance.ModelPosition, m_AttractSpeed);
}
