namespace Zimbler.Lifecycle;

/// <summary>Holds the hero's model in the teleport beam like a puppet. The player steers it sideways; the beam stands at x = 0.</summary>
public sealed class AlignmentPlayer : Component
{
    private const float SensibilityStep = 10f;
    private const float LookAtZ = -10f;

    [Authored] private SceneObject m_BeamExitSparks = null!;

    /// <summary>What is left of the beam where the level begins.</summary>
    [Authored] private SceneObject m_BeamExitEffects = null!;

    /// <summary>Its x is a steering position, and counts only until the first level has been played.</summary>
    [Authored] private Vector3 m_PlayerStartPosition;
    [Authored] private Vector3 m_PlayerCentrePosition;
    [Authored] private float m_PlayerLookAtYOffsetIntro;
    [Authored] private float m_PlayerLookAtYOffsetOutro;
    [Authored] private BoxCollider m_BeamBounds = null!;
    [Authored] private ControlAlignmentBeam m_Beam = null!;
    [Authored] private Animator m_Animator = null!;
    [Authored] private Animator m_SparksAnimator = null!;
    [Authored] private float m_IntroAnimTime = 2f;
    [Authored] private float m_PlayerXLimit;
    [Authored] private float m_LerpSpeed;
    [Authored] private Vector3 m_BeamExitSparksOffset;
    [Authored] private float m_BeamEnterSensitivity;
    [Authored] private float m_BeamExitSensitivity;
    [Authored] private float m_BeamExitEdgeSensitivity;

    /// <summary>The control schemes steer in track units: this turns those into the beam's, and the next one back.</summary>
    [Authored] private float m_MoveScalar;
    [Authored] private float m_TouchScalar;

    private ControlScheme m_ControlScheme = null!;

    /// <summary>Nothing while the puppet holds no hero.</summary>
    private ControlAlignmentManager? m_AlignmentManager;
    private bool m_ShouldLookAtBeam;
    private float m_Position;
    private float m_PlayerLookAtYOffset;
    private float m_CurrentSensibility;

    public enum eState
    {
        /// <summary>Outside the beam.</summary>
        Falling,

        /// <summary>Inside it.</summary>
        Aligning,
        Descending,
        Ascending,
        NoLives,
    }

    public eState State { get; private set; }

    public bool ShouldEnterBeam => Distance < HalfWidth * (1f - m_BeamEnterSensitivity);

    public bool ShouldExitBeam => Distance > HalfWidth * m_BeamExitSensitivity;

    public bool IsAligned => Distance < HalfWidth * (1f - m_BeamExitSensitivity);

    public bool IsOnEdge => MathF.Abs(Distance - HalfWidth) < m_BeamExitEdgeSensitivity;

    private static PlayerController Hero => PlayerController.Instance;

    private static float Distance => MathF.Abs(Hero.ModelPosition.Position.X);

    private float HalfWidth => m_BeamBounds.Bounds.Extents.X;

    public void Initialize(ControlAlignmentManager manager)
    {
        if (Settings.Instance.m_CurrentSensibility.Value is >= 0 and <= 2 and int setting)
        {
            m_CurrentSensibility = m_LerpSpeed + ((setting - 1) * SensibilityStep);
        }

        m_PlayerLookAtYOffset = manager.IsStartOfLevel ? m_PlayerLookAtYOffsetIntro : m_PlayerLookAtYOffsetOutro;
        m_ControlScheme = Hero.ControlScheme;
        bool offCentre = manager.IsStartOfLevel && !GameProgress.Instance.HasPlayedFirstLevel;
        m_Position = offCentre ? m_PlayerStartPosition.X * (Chance.Value < 0.5f ? -1f : 1f) : 0f;
        TakeHero(manager, eState.Falling, manager.IsStartOfLevel ? "Intro" : "Outro");
        Invoke(nameof(StartLookingAtBeam), m_IntroAnimTime);
    }

    /// <summary>He hangs in the middle and cannot be steered.</summary>
    public void InitializeNoLives(ControlAlignmentManager manager)
    {
        m_Position = 0f;
        TakeHero(manager, eState.NoLives, "Intro");
    }

    public void Descend() => Leave(eState.Descending, "Intro_Exit", "Descend");

    public void Ascend() => Leave(eState.Ascending, "Outro_Exit", "Ascend");

    /// <summary>Gives the hero back.</summary>
    public void End()
    {
        StopLookingAtBeam();
        Hero.AnimationPrefix = PlayerController.eAnimationPrefix.OnFoot;
        PlayerController.SetSwipes(false);
        Hero.ModelRotation.Rotation = Quaternion.Identity;
        SetPosition(Vector3.Zero);
        if (State == eState.Descending)
        {
            FireResidualParticles();
        }

        m_AlignmentManager = null;
        SetState(eState.Falling);
    }

    public void FireResidualParticles()
    {
        m_BeamExitEffects.SetActive(false);
        m_BeamExitEffects.SetActive(true);
    }

    [Callable]
    public void StartLookingAtBeam() => m_ShouldLookAtBeam = true;

    public void StopLookingAtBeam()
    {
        CancelInvoke(nameof(StartLookingAtBeam));
        m_ShouldLookAtBeam = false;
    }

    public void SetPosition(Vector3 position) => Hero.ModelPosition.Position = position;

    protected override void OnFrame()
    {
        if (m_AlignmentManager == null)
        {
            return;
        }

        if (State is eState.Descending or eState.Ascending)
        {
            m_Position = Maths.Lerp(m_Position, 0f, m_LerpSpeed * Time.DeltaTime);
            Pose(m_PlayerCentrePosition.Y);
            return;
        }

        if (State != eState.NoLives)
        {
            // On the way up a click skips a page of the summary, and must not pull him behind it.
            if (!Hero.StopPlayerInput)
            {
                Steer(m_AlignmentManager.AlignmentCamera);
            }

            Face();
            Pose(m_PlayerCentrePosition.Y);
            if (State == eState.Falling ? ShouldEnterBeam : ShouldExitBeam)
            {
                SetState(State == eState.Falling ? eState.Aligning : eState.Falling);
            }
        }

        ShowSparks();
    }

    private void TakeHero(ControlAlignmentManager manager, eState state, string animation)
    {
        m_AlignmentManager = manager;
        SetState(state);
        StopLookingAtBeam();
        Hero.AnimationPrefix = PlayerController.eAnimationPrefix.ControlAlignment;
        Hero.PlayAnimationInstant(animation);
        PlayerController.SetSwipes(state != eState.NoLives);
        Hero.ModelRotation.Forward = -Vector3.UnitZ;
        Pose(m_PlayerStartPosition.Y);
    }

    private void SetState(eState state)
    {
        State = state;
        m_Animator.SetBool("Aligning", state == eState.Aligning);
        m_Beam.SetAlignment(state is not (eState.Falling or eState.NoLives));
    }

    private void Leave(eState state, string animation, string beamTrigger)
    {
        SetState(state);
        StopLookingAtBeam();
        Hero.PlayAnimationInstant(animation);
        m_SparksAnimator.SetBool("Active", false);
        m_Animator.SetBool("Finished", true);
        m_Animator.SetTrigger(beamTrigger);
    }

    private void Steer(Camera camera)
    {
        if (m_ControlScheme is not TiltControlScheme && InputManager.touchCount > 0)
        {
            // The scheme is not asked as well: it would hold him back from where the pointer is.
            float depth = camera.WorldToViewport(Hero.ModelPosition.Position).Z;
            float pointer = camera.ScreenToWorld(new Vector3(InputManager.GetTouch(0)!.position, depth)).X;
            m_Position = Maths.Lerp(m_Position, pointer * m_TouchScalar, m_CurrentSensibility * Time.DeltaTime);
        }
        else
        {
            Hero.ControlsAccelerometer();
            m_Position = m_ControlScheme.Update(m_Position, invert: false);
        }

        m_Position = Maths.Clamp(m_Position, -m_PlayerXLimit, m_PlayerXLimit);
    }

    private void Face()
    {
        if (m_ShouldLookAtBeam)
        {
            Quaternion look = Rotations.Look(new Vector3(-m_Position * m_MoveScalar, m_PlayerLookAtYOffset, LookAtZ));
            Hero.ModelRotation.Rotation = Rotations.Slerp(Hero.ModelRotation.Rotation, look, m_LerpSpeed * Time.DeltaTime);
        }
    }

    private void Pose(float height) => SetPosition(Transform.Position + new Vector3(m_Position * m_MoveScalar, height, m_PlayerStartPosition.Z));

    private void ShowSparks()
    {
        m_SparksAnimator.SetBool("Active", IsOnEdge);
        if (IsOnEdge)
        {
            Vector3 hero = Hero.ModelPosition.Position;
            m_BeamExitSparks.Transform.Position = hero + m_BeamExitSparksOffset + (Vector3.UnitX * (m_BeamExitSparksOffset.X * Maths.Sign(hero.X)));
        }
    }
}
