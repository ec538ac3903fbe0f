using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Pays the first sector whose reward is due. Ask <see cref="CheckIfSectorComplete"/> first.</summary>
public sealed class SectorReward : WaitingUnit
{
    protected override void Begin(Action goOn) => With(
        this.Needs(LevelManager.Instance.GetSectorsWithRewards().FirstOrDefault(), "Unable to find sector to give reward for."), goOn,
        sector => GameController.Instance.RewardPlayerAtEndOfSector(sector, goOn));
}
