namespace Zimbler.Flow.Units;

/// <summary>Whether beans were brought home that the ship has not shown yet.</summary>
public sealed class CheckIfBeansCollected : BranchUnit
{
    protected override bool Answer => GameProgress.Instance.BeansCollectedSinceShip > 0;
}
