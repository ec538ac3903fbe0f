namespace Zimbler.Lifecycle;

/// <summary>A mark for a score that was passed.</summary>
public struct UIScoreMilestone
{
    public SceneObject Object;
    public Label Text;
    public Animator Animator;
}
