/*
 * Hands out markers already locked on and lends them the UI camera to place themselves.
 */
namespace Zimbler.Player;

/// <summary>The pool of lock-on markers.</summary>
public sealed class TargetGraphicsManager : SceneObjectPool<TargetGraphic>
{
    [Authored] private Camera? m_UICamera;

    /// <summary>
    /// An authored camera wins over the one passed in.
    /// </summary>
    public void Setup(Camera camera) => m_UICamera = m_UICamera != null ? m_UICamera : camera;

    public TargetGraphic CreateTargetLockon(TargetHandler target)
    {
        TargetGraphic graphic = Pop();
        graphic.LockOn(target.TargetTransform);
        return graphic;
    }

    /// <summary>
    /// Needs a camera, authored or from Setup.
    /// </summary>
    public Vector3 UIViewportToWorldPoint(Vector3 point) => m_UICamera!.ViewportToWorld(point);
}
