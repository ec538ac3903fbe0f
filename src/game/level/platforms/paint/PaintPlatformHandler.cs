/*
 * Keeps a slab in one of two states, told apart only by its collider's layer: Enemy while it is a
 * target, Platforms once it is painted. EnableTarget puts it back in the first state, raised and
 * unpainted. A hit switches the layer at once and starts m_Timer, which DoUpdate runs down to 0
 * while the slab sinks and turns. The splat is borrowed from the PaintManager, and the drop goes
 * on without one.
 */
namespace Zimbler.Level;

/// <summary>A slab that hangs over its place as a target. Any shot splashes it with paint, and it drops and can be landed on.</summary>
public sealed class PaintPlatformHandler : TargetHandler
{
    /// <summary>Both curves run over the time that is left, from 1 to 0.</summary>
    [Authored] private Curve m_FallCurve = Curve.Linear(0, 0, 1, 1);
    [Authored] private float m_FallHeight;
    [Authored] private Curve m_RotateCurve = Curve.Linear(0, 0, 1, 1);
    [Authored] private float m_StartRotation;
    /// <summary>
    /// Seconds for the drop. Keep it above 0, as DoUpdate moves the slab only while m_Timer is
    /// above 0.
    /// </summary>
    [Authored] private float m_Time = 1;
    [Authored] private Transform m_TargetTransform = null!;
    [Authored] private Collider m_Collider = null!;
    [Authored] private ParticleSystem? m_Particle;
    [Authored] private AudioPoolClip m_HitSound = new();
    [Authored] private AudioSource? m_AudioSource;
    [Authored] private Colour m_Color = Colour.White;

    /// <summary>What shows only once it is a platform.</summary>
    [Authored] private SceneObject? m_Painted;

    private float m_Timer;
    private AssetToken? m_SplatterObject;
    private float m_MinY;

    public bool IsPainted => m_Collider.SceneObject.Layer != HeroLayers.Enemy;

    public override bool CanBeTargeted => !IsPainted && base.CanBeTargeted;

    public override void EnableTarget()
    {
        base.EnableTarget();

        // A splat that was switched off with its row has gone back by itself.
        if (m_SplatterObject?.AssetTransform?.Parent == m_TargetTransform)
        {
            PaintManager.Instance.ReturnObject(m_SplatterObject);
        }

        (m_SplatterObject, m_Timer) = (null, 0);
        SetPainted(false);
        Pose(height: 1, m_StartRotation);
    }

    public override void OnHit(ProjectileBase projectile)
    {
        if (projectile.Name != TriggerEvent.Sweeper)
        {
            Hit(0);
        }
    }

    public override void Hit(int damage)
    {
        // A second hit would start the drop anew and overwrite m_SplatterObject, so EnableTarget
        // could no longer hand back the first splat.
        if (IsPainted)
        {
            return;
        }

        m_HitSound.PlayClip(m_AudioSource);
        SetPainted(true);
        m_Timer = m_Time;
        if (m_Particle != null)
        {
            m_Particle.StartColour = m_Color;
            m_Particle.Play();
        }

        if (PaintManager.Instance != null)
        {
            Splash(PaintManager.Instance);
        }
    }

    public override void DoUpdate()
    {
        base.DoUpdate();
        if (m_Timer > 0)
        {
            // Stopping at exactly 0 gives one last pose at the end of both curves. With m_Time 2,
            // a fall height of 4 and straight curves, 0.5 seconds left gives 0.25: 1 above m_MinY,
            // pitched -22.5 degrees.
            m_Timer = MathF.Max(0, m_Timer - Time.DeltaTime);
            Pose(m_FallCurve.Evaluate(m_Timer / m_Time), m_RotateCurve.Evaluate(m_Timer / m_Time) * -90);
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // The resting height. It must be read before Pose lifts the slab, or the raised height
        // would count as the floor.
        m_MinY = m_TargetTransform.LocalPosition.Y;
    }

    private void SetPainted(bool painted)
    {
        m_Collider.SceneObject.Layer = painted ? HeroLayers.Platforms : HeroLayers.Enemy;
        m_Painted?.SetActive(painted);
    }

    private void Pose(float height, float pitch)
    {
        m_TargetTransform.LocalPosition = m_TargetTransform.LocalPosition.WithY(Maths.Lerp(m_MinY, m_MinY + m_FallHeight, height));
        m_TargetTransform.Rotation = Rotations.Euler(pitch, 0, 0);
    }

    private void Splash(PaintManager paint)
    {
        m_SplatterObject = paint.PaintSplat(m_Color);
        if (m_SplatterObject?.AssetTransform is { } splat)
        {
            splat.SetParent(m_TargetTransform);
            (splat.LocalPosition, splat.LocalRotation) = (Vector3.Zero, Rotations.Euler(-90, 0, 0));
            // Switched on last, since PaintHandler.OnEnable then adds it to the active splats; by
            // now it is in place and moves with the slab.
            splat.SceneObject.SetActive(true);
        }

        paint.SplatterScatter(Transform, m_Color, count: 3, minTime: 0.1f, maxTime: 0.3f);
    }
}
