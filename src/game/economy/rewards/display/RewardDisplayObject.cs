namespace Zimbler.Economy;

/// <summary>A kind of flying reward. Nothing in the game uses it.</summary>
public sealed record RewardDisplayObject(string Name, SceneObject Template);
