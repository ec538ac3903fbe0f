namespace Zimbler.Economy;

/// <summary>The run goes on after a fall.</summary>
public sealed class ContinueRewardItem() : AmountRewardItem(0);
