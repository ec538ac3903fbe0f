namespace Zimbler.Level;

/// <summary>The placeholder of an enemy. It tells its parent when the enemy dies.</summary>
public sealed class EnemyReference : ObjectReference
{
    public override bool InstantiateOnRuntime => true;

    [Callable]
    public void DoTrigger(string name)
    {
        if (name == "Death" && Transform.Parent != null)
        {
            Transform.Parent.SceneObject.SendMessage(nameof(DoTrigger), name);
        }
    }
}
