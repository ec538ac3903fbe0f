namespace Zimbler.StandIns;

/// <summary>Stands in for the handler of an outfit's model: the hero wears the one model of his rig.</summary>
public sealed class CharacterHandler : Component
{
    public Transform m_MeshTransform = null!;

    public Animator? CharacterAnimator => GetComponentInChildren<Animator>();

    public AnimationManager? CharacterAnimationManager => GetComponentInChildren<AnimationManager>();

    public Colour CharacterAdditiveColour { get; set; }

    public Transform? GetBone(string name) => Transform.FindInChildren(name);

    public void AddShellOutline() => m_MeshTransform.SceneObject.AddComponent<ShellOutline>();

    protected override void OnStart() => AddShellOutline();
}
