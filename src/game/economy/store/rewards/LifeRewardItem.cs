namespace Zimbler.Economy;

/// <summary>Lives.</summary>
public sealed class LifeRewardItem() : AmountRewardItem(0);
