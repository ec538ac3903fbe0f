namespace Engine;

// A message calls the [Callable] method of that name on all components, disabled ones too, of active objects.
public sealed partial class SceneObject
{
    public void SendMessage(string method, object? argument = null)
    {
        if (!ActiveInHierarchy)
        {
            return;
        }

        using var scratch = Scratch<Component>.Borrow(out List<Component> hearers);
        hearers.AddRange(m_Components);
        foreach (Component hearer in hearers)
        {
            CallableMethods.Find(hearer.GetType(), method, argument)?.Call(hearer, argument);
        }
    }

    /// <summary>To this object and all below it, parents first.</summary>
    public void BroadcastMessage(string method, object? argument = null)
    {
        SendMessage(method, argument);
        if (!ActiveInHierarchy)
        {
            return;
        }

        using var scratch = Scratch<Transform>.Borrow(out List<Transform> children);
        children.AddRange(Transform.ChildList);
        foreach (Transform child in children)
        {
            child.SceneObject.BroadcastMessage(method, argument);
        }
    }

    /// <summary>To this object and its ancestors, nearest first.</summary>
    public void SendMessageUpwards(string method, object? argument = null)
    {
        if (!IsDestroyed)
        {
            SendMessage(method, argument);
            for (Transform? at = Transform.Parent; at is not null; at = at.Parent)
            {
                at.SceneObject.SendMessage(method, argument);
            }
        }
    }
}
