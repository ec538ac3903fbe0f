namespace Zimbler.Player;

/// <summary>
/// What is seen of a shot. The body goes straight and in fixed steps; this glides between them and, on the way to a target,
/// swings out in a bow. It outlasts the body, so that the trail can fade.
/// </summary>
public sealed class ProjectileFlight : Component
{
    [Authored] private Body m_Body = null!;
    [Authored] private SceneObject m_Model = null!;

    /// <summary>Right and up, as a share of the distance to the target. Every other shot swings to the left.</summary>
    [Authored] private Vector2 m_Bow;

    private ProjectileBase m_Projectile = null!;
    private Vector3 m_Swing;
    private float m_SinceStep;

    protected override void OnCreate() => m_Projectile = GetComponentInParent<ProjectileBase>()!;

    protected override void OnEnable() => (m_Swing, m_SinceStep, m_Bow.X) = (Vector3.Zero, 0f, -m_Bow.X);

    protected override void OnFixedStep() => m_SinceStep -= Time.DeltaTime;

    protected override void OnLateFrame()
    {
        m_Model.SetActive(m_Body.IsActiveAndEnabled);
        m_SinceStep += Time.DeltaTime;
        Vector3 place = m_Projectile.ProjectilePosition + m_Body.Velocity * m_SinceStep;
        if (m_Projectile.Target != null)
        {
            float flown = Vector3.Distance(m_Projectile.Transform.Position, place);
            float left = m_Body.Frozen ? 0f : Vector3.Distance(place, m_Projectile.Target.TargetPosition);
            m_Swing = new Vector3(m_Bow, 0f) * (4f * flown * left / MathF.Max(flown + left, 1f));
        }

        Transform.SetPositionAndRotation(place + m_Swing, m_Projectile.ProjectileRotation);
    }
}
