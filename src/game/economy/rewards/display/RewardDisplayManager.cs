namespace Zimbler.Economy;

/// <summary>Marks a scene in which rewards fly to the hero.</summary>
public sealed class RewardDisplayManager : SceneSingleton<RewardDisplayManager>;
