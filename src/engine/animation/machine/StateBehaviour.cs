namespace Engine;

/// <summary>Code that follows a state. Every animator works with copies of its own.</summary>
public abstract class StateBehaviour
{
    public virtual void OnEntered(Animator animator, AnimatorStateInfo state, int layer)
    {
    }

    public virtual void OnUpdated(Animator animator, AnimatorStateInfo state, int layer)
    {
    }

    public virtual void OnLeft(Animator animator, AnimatorStateInfo state, int layer)
    {
    }

    internal StateBehaviour Copy() => (StateBehaviour)MemberwiseClone();
}
