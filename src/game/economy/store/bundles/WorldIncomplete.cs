namespace Zimbler.Economy;

/// <summary>The planet still has levels to finish.</summary>
public sealed class WorldIncomplete : PlanetStoreCondition
{
    public override Type ConditionType => Type.WorldIncomplete;

    public override bool IsSatisfied => Planet is { IsComplete: false };
}
