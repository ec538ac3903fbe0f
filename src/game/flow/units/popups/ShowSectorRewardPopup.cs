using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Only shows the reward that is due. <see cref="SectorReward"/> pays it.</summary>
public sealed class ShowSectorRewardPopup : ShowUIPanel
{
    protected override void Await(GraphFlow flow) => With(
        this.Needs(LevelManager.Instance.GetSectorsWithRewards().FirstOrDefault(), "Unable to find sector to give reward for.")?.SectorRewardItem, ContinueFlow,
        reward => Panels.Push<RewardPopup>()?.InitialSetup(reward, ContinueFlow));
}
