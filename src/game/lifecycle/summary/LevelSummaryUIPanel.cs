/*
 * Turns a step's begin, skip and end into triggers of the same name on the page's animators; a
 * skipped step sets Skip, then Exit.
 */
namespace Zimbler.Lifecycle;

/// <summary>One page of the summary panel.</summary>
public abstract class LevelSummaryUIPanel : Component
{
    [Authored] private Animator[] m_SubAnimators = [];

    public virtual void Enter() => Trigger("Enter");

    public virtual void Skip() => Trigger("Skip");

    public virtual void Exit() => Trigger("Exit");

    private void Trigger(string name)
    {
        foreach (Animator animator in m_SubAnimators)
        {
            animator.SetTrigger(name);
        }
    }
}
