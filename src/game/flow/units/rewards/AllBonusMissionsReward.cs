namespace Zimbler.Flow.Units;

/// <summary>Pays every bonus reward that is due, the last sector's first.</summary>
public sealed class AllBonusMissionsReward : WaitingUnit
{
    protected override void Begin(Action goOn) => LevelManager.Instance.GetSectorsBonusMissionRewards()
        .Aggregate(goOn, (after, sector) => () => GameController.Instance.AwardAllBonusMissionsComplete(sector, after))();
}
