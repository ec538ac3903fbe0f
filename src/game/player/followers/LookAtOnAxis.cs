/*
 * Turns its object each late frame towards the hero, or towards a substitute target, after
 * flattening the target's position along one local axis. It can switch itself off once a given
 * clip plays.
 */
namespace Zimbler.Player;

/// <summary>Turns to the hero about one of its own axes.</summary>
public sealed class LookAtOnAxis : HeroWatcher
{
    public bool m_DisableOnDeathAnim;
    public ClipPlayer? m_AnimObject;
    public AnimationClip? m_DeathAnim;
    /// <summary>
    /// Replaces the hero as the target, though Watch is still called only while a hero exists.
    /// </summary>
    public Transform? m_OverrideLookAt;
    public Axis m_Axis;

    /// <summary>
    /// The order matters: the value serves as the index of a vector's component.
    /// </summary>
    public enum Axis
    {
        X,
        Y,
        Z,
    }

    protected override void OnLateFrame()
    {
        if (m_DisableOnDeathAnim && m_AnimObject != null && m_DeathAnim != null && m_AnimObject.IsClipPlaying(m_DeathAnim.Name))
        {
            // The base call below still runs, so it turns one last time in this frame. Nothing
            // here enables it again.
            Enabled = false;
        }

        base.OnLateFrame();
    }

    protected override void Watch(PlayerController hero)
    {
        Vector3 seen = Transform.InverseTransformPoint(m_OverrideLookAt != null ? m_OverrideLookAt.Position : hero.CurrentPlayerPosition);
        // For Y, a target at (3, 5, 4) becomes (3, 0, 4), so its height no longer tilts the
        // object.
        seen[(int)m_Axis] = 0f;
        Transform.LookAt(Transform.TransformPoint(seen), Transform.Up);
    }
}
