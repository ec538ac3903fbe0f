/*
 * Drives the hero's model in two ways: by triggers on an Animator, or by named clips of an
 * AnimationManager, whose names get the current prefix. UpdateCharacter supplies both from a
 * handler, and the playing methods do nothing while the one they need is missing.
 * PlayJumpAnimation picks the trigger for a jump by the arc of the current platform. Visibility is
 * remembered apart from the model, since the shadow depends on it too.
 */
namespace Zimbler.Player;

// The model that the hero wears, and the triggers that move it.
public sealed partial class PlayerController
{
    private bool m_CharacterShown = true;

    public const string ANIMATOR_VELOCITY_FLOAT = "CurrentVelocity";
    public const string ANIMATOR_WATER_DEATH_TRIGGER = "Death_Water";
    public const string ANIMATOR_FALL_DEATH_TRIGGER = "Death_Fall";
    public const string ANIMATOR_GENERIC_DEATH_TRIGGER = "Death_Generic";
    public const string ANIMATOR_UFO_DEATH_TRIGGER = "Death_Abduction";

    private Animator? m_CharacterAnimator;
    private AnimationManager? m_AnimationManager;
    private CharacterHandler? m_CharacterHandler;

    /// <summary>The sets into which the model's named clips are sorted.</summary>
    public enum eAnimationPrefix
    {
        OnFoot,
        FrontEnd,
        Death,
        EndFlow,
        Transporter,
        ControlAlignment,
    }

    public eAnimationPrefix AnimationPrefix { get; set; }

    public eAnimationPrefix GameAnimationPrefix => eAnimationPrefix.OnFoot;

    public CharacterHandler? CharacterHandler => m_CharacterHandler;

    /// <summary>
    /// With the prefix OnFoot, "Run" becomes "OnFoot_Run". Triggers are passed on without a prefix.
    /// </summary>
    public string AnimationName(string name) => $"{AnimationPrefix}_{name}";

    /// <summary>Fires a trigger of the model's animator, telling it first where the hero is and how fast he runs.</summary>
    public void PlayAnimationInstant(string name, float speed = 1f, bool useIn = false, bool legacy = false)
    {
        if (!legacy && m_CharacterAnimator != null)
        {
            // The values are set before the trigger, so that the transition it starts already sees
            // them. InBeam is true just while the prefix is ControlAlignment.
            m_CharacterAnimator.SetBool("InBeam", AnimationPrefix == eAnimationPrefix.ControlAlignment);
            m_CharacterAnimator.SetFloat(ANIMATOR_VELOCITY_FLOAT, CurrentVelocityOffset);
            m_CharacterAnimator.SetTrigger(name);
        }
    }

    public void PlayAnimation(string name, float speed = 1f, bool legacy = false)
    {
        // A legacy call plays a prefixed clip at the given speed; any other fires the bare name as
        // a trigger, and speed has no effect on it.
        if (legacy && m_AnimationManager != null)
        {
            m_AnimationManager.PlayAnimation(AnimationName(name), speed, false);
        }
        else if (!legacy && m_CharacterAnimator != null)
        {
            m_CharacterAnimator.SetTrigger(name);
        }
    }

    public void PlayAnimationQueued(string name, float speed)
    {
        if (m_AnimationManager != null)
        {
            m_AnimationManager.PlayAnimation(AnimationManager.ePLayType.Queue, AnimationName(name), speed);
        }
    }

    public ClipState? GetAnimationState(string name) =>
        m_AnimationManager != null ? m_AnimationManager.GetAnimationState(AnimationName(name)) : null;

    public bool IsAnimationPlaying(string name) => m_AnimationManager != null && m_AnimationManager.IsPlaying(AnimationName(name));

    public bool IsAnimationOfTypePlaying(string name) =>
        m_AnimationManager != null && m_AnimationManager.IsPlayingTypeOf(AnimationName(name));

    /// <summary>
    /// Zero can mean a clip at its start or that there is no manager; IsAnimationPlaying tells them
    /// apart.
    /// </summary>
    public float AnimationTime(string name) => m_AnimationManager != null ? m_AnimationManager.AnimationTime(AnimationName(name)) : 0f;

    public void StopAnimation()
    {
        if (m_CharacterAnimator != null)
        {
            m_CharacterAnimator.Rebind();
        }
    }

    /// <summary>Takes over a new model. Transforms that are not given stay as they are.</summary>
    public void UpdateCharacter(CharacterHandler? handler, Transform? animationTransform, Transform? rigTransform)
    {
        // A null handler clears this field alone: the manager and animator taken from an earlier
        // handler stay in use.
        m_CharacterHandler = handler;
        if (handler != null)
        {
            m_AnimationManager = handler.CharacterAnimationManager;
            m_CharacterAnimator = handler.CharacterAnimator;
            if (m_AnimationManager != null && m_CharacterAnimator != null)
            {
                m_AnimationManager.PreLoadAnimationFor(m_CharacterAnimator);
            }

            // If the anchor has no sequencer, the assignment is skipped.
            m_CharacterAnchor.GetComponent<QzSequencer>()?.AnimationReferance = m_AnimationManager == null ? null : m_AnimationManager.Animation;
        }

        m_AnimationTransform = animationTransform != null ? animationTransform : m_AnimationTransform;
        m_RigTransformRoot = rigTransform != null ? rigTransform : m_RigTransformRoot;
    }

    public void RemoveCharacter()
    {
        // The objects are destroyed before the fields are cleared, as the fields are the way to
        // reach them here.
        if (m_AnimationManager != null)
        {
            m_AnimationManager.SceneObject.Destroy();
        }

        if (m_AnimationTransform != null)
        {
            m_AnimationTransform.SceneObject.Destroy();
        }

        m_CharacterHandler = null;
        m_AnimationManager = null;
        m_AnimationTransform = m_RigTransformRoot = null;
    }

    private void ShowCharacter(bool shown)
    {
        if (m_CharacterHandler != null)
        {
            m_CharacterHandler.Show(shown);
        }

        // Kept even without a handler, and set before UpdateShadow, which reads it.
        m_CharacterShown = shown;
        UpdateShadow();
    }

    /// <summary>
    /// The shadow needs both a visible hero and a quality setting that is not low. A change of that
    /// setting shows at the next call.
    /// </summary>
    private void UpdateShadow() => _shadow.SetActive(m_CharacterShown && !Settings.Instance.IsLowQuality);

    private void PlayJumpAnimation()
    {
        // Without a platform, or with an arc not listed here such as Dash, no trigger is fired.
        switch (m_CurrentPlatform?.m_ArcType)
        {
            // This case must precede the plain Normal one. A landing 2 units short of its row
            // makes the next arc 2 longer, which is over the limit of 1, so he hops; an error
            // under 1 is snapped away and gives the usual jump.
            case eArcType.Normal when m_Flight.IsCorrected:
                PlayAnimationInstant("HopAscending");
                break;
            case eArcType.Normal:
                PlayAnimationInstant("JumpAscending");
                if (m_CharacterAnimator != null)
                {
                    // Drawn anew for each uncorrected Normal jump; the other arcs leave the last
                    // number standing.
                    m_CharacterAnimator.SetInteger("JumpAscendingValue", Chance.Range(0, 100));
                }

                break;
            case eArcType.StartLine:
                // The reset comes first, so that the trigger acts on a freshly bound animator and
                // is not lost to the reset.
                StopAnimation();
                PlayAnimationInstant("JumpAscending");
                break;
            case eArcType.Trampoline or eArcType.Boss:
                PlayAnimationInstant("JumpAscending");
                break;
        }
    }
}
