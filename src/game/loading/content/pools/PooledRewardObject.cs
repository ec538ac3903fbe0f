namespace Zimbler.Loading;

/// <summary>A reward's instance with the place where it started. Nothing in the game uses it.</summary>
public sealed class PooledRewardObject(string name, SceneObject instanceObject)
{
    public string Name { get; set; } = name;

    public Vector3 StartPosition { get; set; }

    public SceneObject InstanceObject { get; set; } = instanceObject;
}
