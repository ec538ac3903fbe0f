namespace Zimbler.Lifecycle;

/// <summary>On a state of the summary panel's animator: reaching it ends the step that is playing.</summary>
public sealed class LevelSummaryBehaviour : StateBehaviour
{
    public delegate void SummaryStateEnd();

    public event SummaryStateEnd? OnSummaryStateEnd;

    public override void OnEntered(Animator animator, AnimatorStateInfo state, int layer) => OnSummaryStateEnd?.Invoke();
}
