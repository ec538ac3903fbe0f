/*
 * OnCreate has each Firefly note its resting place and the scale of its glow, which Reset needs
 * when OnEnable runs. OnFrame then steers each one towards targets that change at short intervals.
 * While enabled, the component listens to the hero's actions, and a landing pushes the nearby ones
 * up and away. They stay in flight until the component is enabled again.
 */
namespace Zimbler.Level;

/// <summary>Fireflies that hover about their places, and flare up and scatter when the hero lands near them.</summary>
public sealed class FireflyBehaviour : Component
{
    private const float StartledWithin = 12;

    public Firefly[] m_Instances = [];

    public void YoltLandCallback(PlayerController.eAction action)
    {
        if (action != PlayerController.eAction.Land)
        {
            return;
        }

        // Firefly is a struct, so the loops go by reference; a plain copy would lose the changed
        // velocity and flags.
        foreach (ref Firefly firefly in m_Instances.AsSpan())
        {
            firefly.FleeFrom(PlayerController.Instance.CurrentPlayerPosition);
        }
    }

    protected override void OnCreate()
    {
        foreach (ref Firefly firefly in m_Instances.AsSpan())
        {
            firefly.SetUp();
        }
    }

    protected override void OnEnable()
    {
        foreach (ref Firefly firefly in m_Instances.AsSpan())
        {
            firefly.Reset();
        }

        PlayerController.Instance?.CharacterActionCallback += YoltLandCallback;
    }

    /// <summary>
    /// Undoes the subscription of OnEnable; without it, each new enabling would add another push
    /// per landing.
    /// </summary>
    protected override void OnDisable() => PlayerController.Instance?.CharacterActionCallback -= YoltLandCallback;

    protected override void OnFrame()
    {
        foreach (ref Firefly firefly in m_Instances.AsSpan())
        {
            firefly.Fly(Time.DeltaTime);
        }
    }

    public struct Firefly
    {
        /// <summary>Its first child is the glow.</summary>
        public Transform? m_Instance;

        private Transform? m_Child;
        private Vector3 m_ChildScale;
        private Vector3 m_InitialPosition;
        private Vector3 m_Target;
        private Vector3 m_Velocity;

        /// <summary>Seconds until it heads somewhere else.</summary>
        private float m_Time;
        /// <summary>
        /// Shifts the bobbing in time, so that the fireflies do not rise and fall together.
        /// </summary>
        private float m_Offset;
        private bool m_FlyingAway;

        internal void SetUp()
        {
            if (m_Instance == null)
            {
                return;
            }

            // Without a child there is no glow: its scaling is skipped, and the bobbing has no
            // shift.
            m_InitialPosition = m_Instance.LocalPosition + Vector3.UnitY * Chance.Range(0, 0.3f);
            if (m_Instance.Children is [var glow, ..])
            {
                (m_Child, m_ChildScale, m_Offset) = (glow, glow.LocalScale, Chance.Range(0, 360f));
            }
        }

        /// <summary>
        /// A time of 0 makes the next Fly choose a target at once. The glow rests at one and a half
        /// times its own scale.
        /// </summary>
        internal void Reset()
        {
            m_Child?.LocalScale = m_ChildScale * 1.5f;
            m_Instance?.LocalPosition = m_InitialPosition;
            (m_Velocity, m_Time, m_FlyingAway) = (Vector3.Zero, 0, false);
        }

        internal void Fly(float deltaTime)
        {
            if (m_Instance == null)
            {
                return;
            }

            if (m_Time <= 0)
            {
                m_Time = Chance.Range(0.2f, 1f);
                // The target lies within 1 of the resting place on each of the two level axes, at
                // the same height.
                m_Target = m_InitialPosition + new Vector3(Chance.Range(-1f, 1f), 0, Chance.Range(-1f, 1f));
            }

            // The pull changes the velocity, not the place, so a firefly swings past its target
            // and curves back.
            m_Velocity += (m_Target - m_Instance.LocalPosition).Normalised() * 3 * deltaTime;
            m_Instance.Position += m_Velocity * deltaTime;
            if (!m_FlyingAway)
            {
                // Sets the height outright, between 0.5 and 1.5, whatever the velocity did. A
                // fleeing one skips this, or its upward push would have no effect.
                m_Instance.LocalPosition = m_Instance.LocalPosition.WithY(MathF.Sin((Time.Now + m_Offset) * 4) * 0.5f + 1);
            }

            m_Time -= deltaTime;
        }

        internal void FleeFrom(Vector3 hero)
        {
            if (m_Instance != null && Vector3.Distance(m_Instance.Position, hero) < StartledWithin)
            {
                // WithY replaces the vertical part after scaling, so the push upwards is 20
                // wherever the hero is, and at most 5 sideways.
                m_Velocity += ((m_Instance.Position - hero).Normalised() * 5).WithY(20);
                m_Child?.LocalScale = m_ChildScale * 3;
                m_FlyingAway = true;
            }
        }
    }
}
