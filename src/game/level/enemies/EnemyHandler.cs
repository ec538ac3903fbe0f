/*
 * Counts down an enemy's life and plays out its death. EnableTarget sets it up afresh, then Hit
 * takes off life and may start a swelling, which DoUpdate carries on frame by frame. Both end in
 * EndIfSpent, which does nothing until the life is 0 and no swelling is running; it then drops the
 * resource, shows the particle, sets off sound and trigger, and switches off the colliders. Those
 * go into m_SwitchedOff, from which EnableTarget brings them back.
 */
namespace Zimbler.Level;

/// <summary>The life of an enemy: it takes hits, may swell with each, and goes pop.</summary>
public partial class EnemyHandler : TargetHandler
{
    private const int CriticalTier = 3;

    private readonly List<Collider> m_SwitchedOff = [];

    [Authored] private eEnemyType m_EnemyType;
    [Authored] private int m_Life = 1;

    /// <summary>The body that is seen.</summary>
    [Authored] private SceneObject? m_Object;
    [Authored] private SceneObject? m_Particle;
    [Authored] private AudioPoolClip m_DeathSound = new();
    [Authored] private AudioSource? m_AudioSource;
    [Authored] private TriggerReceiver? m_DeathTrigger;
    [Authored] private TriggerReceiver? m_HitNoDmgTrigger;
    [Authored] private bool m_DisableObjectOnDeath = true;
    [Authored] private float m_ScaleStart = 1;

    /// <summary>The first hit swells it by this, the second by twice as much. One that swells pops when its last swelling is over.</summary>
    [Authored] private float m_ScaleIncrement;
    [Authored] private Curve m_ScaleCurve = Curve.Linear(0, 0, 1, 1);
    [Authored] private float m_ScaleTime;

    private int m_LifeCounter;
    private float m_Timer;
    private float m_NormalizedTimer;
    private Vector3 m_StartScale;
    private Vector3 m_EndScale;
    private Vector3 m_IncrementScale;
    private bool m_CanBeTargetted;

    /// <summary>The kinds of toy gone wild.</summary>
    public enum eEnemyType
    {
        UNDEFINED, Bat, Biclops, Cactus, Cyclops, Earthworm, HoleMonster, RedBall, Spider, SuckerMine, UFO,
    }

    public SceneObject? GetObject => m_Object;

    public eEnemyType EnemyType
    {
        get
        {
            if (m_EnemyType == eEnemyType.UNDEFINED)
            {
                Logger.Error($"[EnemyHandler] {Name} has no enemy type defined, and the quest logs need it.", this);
            }

            return m_EnemyType;
        }
    }

    public override bool CanBeTargeted => m_CanBeTargetted && base.CanBeTargeted;

    public override int GetCurrentLife() => m_LifeCounter;

    public override void EnableTarget()
    {
        m_Object?.Transform.LocalScale = new Vector3(m_ScaleStart);
        m_Object?.SetActive(true);
        m_Particle?.SetActive(false);
        m_SwitchedOff.ForEach(static collider => collider.Enabled = true);
        m_SwitchedOff.Clear();
        (m_IncrementScale, m_Timer) = (Vector3.Zero, 0f);
        (m_CanBeTargetted, m_LifeCounter) = (true, m_Life);
    }

    public override void DisableTarget() => m_CanBeTargetted = false;

    public override void Hit(int damage)
    {
        if (m_Hit)
        {
            return;
        }

        // Read before the damage is taken off: the deadly hit still swells the body, but hits
        // during that last swelling do not prolong it.
        bool swells = m_ScaleIncrement != 0f && m_LifeCounter > 0;
        m_LifeCounter = Math.Max(0, m_LifeCounter - damage);
        if (swells)
        {
            Swell();
        }

        EndIfSpent();
        QuestManager.LevelQuestLog.LogShootEnemy(m_EnemyType);
    }

    public override void HitNoDmg() => m_HitNoDmgTrigger?.DoTrigger();

    /// <summary>The hero has run into it under a shield.</summary>
    [Callable]
    public void Message_Hit()
    {
        Hit(1);
        if (GetComponent<ScoreAwarder>() is { } awarder)
        {
            awarder.Award(TargetPosition, CriticalTier);
            QuestManager.LevelQuestLog.LogCriticalHit();
        }
    }

    public override void DoUpdate()
    {
        if (!m_Hit && m_Timer > 0f)
        {
            m_Timer = MathF.Max(0f, m_Timer - Time.DeltaTime);
            // The fraction runs from 0 to 1: in a swelling of 0.5 seconds with 0.1 left, 1 - 2 *
            // 0.1 gives 0.8.
            m_Object?.Transform.LocalScale = Maths.Lerp(m_StartScale, m_EndScale, m_ScaleCurve.Evaluate(1f - m_NormalizedTimer * m_Timer));
            EndIfSpent();
        }
    }

    private void Swell()
    {
        // Time left from an earlier swelling is added and m_NormalizedTimer is set to match, so
        // that the curve starts again from the size the body has now.
        m_Timer += m_ScaleTime;
        m_NormalizedTimer = 1f / m_Timer;
        // From a scale of 1 with an increment of 0.1, three hits that each swell to the end lead
        // to 1.1, 1.3 and 1.6.
        m_IncrementScale += new Vector3(m_ScaleIncrement);
        m_StartScale = m_Object != null ? m_Object.Transform.LocalScale : Vector3.One;
        m_EndScale = m_StartScale + m_IncrementScale;
    }

    private void EndIfSpent()
    {
        if (m_LifeCounter > 0 || m_Timer > 0f)
        {
            return;
        }

        // No resource is dropped in a level test, nor when there is no controller.
        if (GameController.Instance is { IsLevelTest: false })
        {
            DropResource();
        }

        m_CanBeTargetted = false;
        m_Particle?.SetActive(true);
        if (m_DisableObjectOnDeath)
        {
            m_Object?.SetActive(false);
        }

        m_DeathSound.PlayClip(m_AudioSource);
        m_DeathTrigger?.DoTrigger();
        // Colliders that were off already are left out, so that EnableTarget doesn't switch them
        // on.
        foreach (Collider collider in SceneObject.GetInterfacesInChildren<Collider>(true).Where(collider => collider.Enabled))
        {
            collider.Enabled = false;
            m_SwitchedOff.Add(collider);
        }

        // The base gets its hit only here, once the enemy is spent, and as 1 whatever the damage
        // was.
        base.Hit(1);
    }
}
