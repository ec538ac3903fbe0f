namespace Zimbler.Flow.Units;

/// <summary>Whether a sector's reward is due.</summary>
public sealed class CheckIfSectorComplete : BranchUnit
{
    protected override bool Answer => LevelManager.Instance.GetSectorsWithRewards().Any();
}
