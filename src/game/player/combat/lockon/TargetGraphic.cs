/*
 * Keeps a marker on its target by projecting the target's position through the main camera and
 * back out through the UI camera each late frame. The manager pops it and calls LockOn; the lock
 * then colours it and either removes it through DeActivate or starts an outcome. An outcome only
 * sets animator flags, and the marker goes back once the animator reaches EndState.
 */
namespace Zimbler.Player;

/// <summary>The marker over a locked target. After a shot it plays its outcome and returns to its pool by itself.</summary>
public sealed class TargetGraphic : Component, SceneObjectPool<TargetGraphic>.IPoolable
{
    private const string TargetAnim = "TargetAnim";
    private const string EndState = "EndState";

    private readonly List<CanvasImage> m_Graphics = [];

    [Authored] private Animator m_Animator = null!;

    private TargetGraphicsManager m_Manager = null!;
    private Transform? m_Target;

    public void OnInstantiate(SceneObjectPool<TargetGraphic> pool) => m_Manager = (TargetGraphicsManager)pool;

    /// <summary>
    /// A null target is ignored; with none set, the next late frame sends the marker back.
    /// </summary>
    public void LockOn(Transform? target)
    {
        if (target != null)
        {
            m_Target = target;
            m_Animator.Speed = 1f;
            // A reused marker may still carry the flags of its last outcome.
            SetOutcome(success: false, fail: false);
            m_Animator.Play(TargetAnim);
        }
    }

    public void DoSuccess() => SetOutcome(success: true, fail: false);

    public void DoFail() => SetOutcome(success: false, fail: true);

    public void SetColor(Colour colour)
    {
        foreach (CanvasImage image in m_Graphics)
        {
            image.Colour = colour;
        }
    }

    public void DeActivate()
    {
        if (m_Manager.ReturnToPool(this))
        {
            m_Target = null;
        }
    }

    /// <summary>
    /// Inactive images are included, so parts shown later take the colour too.
    /// </summary>
    protected override void OnCreate() => m_Animator.GetComponentsInChildren(m_Graphics, includeInactive: true);

    protected override void OnLateFrame()
    {
        if (m_Target == null || m_Animator.GetState().Name == EndState)
        {
            DeActivate();
            return;
        }

        // A point behind the camera would show mirrored.
        Vector3 inView = MainCamera.Instance.DefaultCamera.WorldToViewport(m_Target.Position);
        Transform.LocalScale = inView.Z > 0f ? Vector3.One : Vector3.Zero;
        // The target's own depth is replaced, so its distance does not affect where the marker
        // lies in the UI.
        Transform.Position = m_Manager.UIViewportToWorldPoint(inView.WithZ(Canvas.Depth));
    }

    private void SetOutcome(bool success, bool fail)
    {
        m_Animator.SetBool("Success", success);
        m_Animator.SetBool("Fail", fail);
    }
}
