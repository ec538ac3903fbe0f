namespace Zimbler.Economy;

/// <summary>A kind of flying reward.</summary>
public sealed record RewardDisplayObject(string Name, SceneObject Template);
