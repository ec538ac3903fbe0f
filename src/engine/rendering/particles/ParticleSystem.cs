namespace Engine;

/// <summary>
/// Sparks, dust and petals. Only the birth of each particle is kept; where it is and how it looks follows from its
/// age when it is drawn, so particles cost next to nothing while nobody sees them.
/// </summary>
public sealed partial class ParticleSystem : Drawable
{
    /// <summary>Seconds of emission, or of one round of a loop.</summary>
    public float Duration = 1;
    public bool Loop;
    public bool PlayOnEnable;
    public bool UnscaledTime;

    /// <summary>Particles a second.</summary>
    public float Rate;

    /// <summary>Particles at the start of each round.</summary>
    public int Burst;
    public FloatRange Lifetime = new(1, 1);
    public FloatRange Speed = new(1, 1);
    public Colour StartColour = Colour.White;

    /// <summary>Each particle gets a colour between the two; left clear, all get the first.</summary>
    public Colour SecondColour;

    /// <summary>Whether particles stay behind when the object moves on.</summary>
    public bool WorldSpace;

    private static readonly List<ParticleSystem> s_Family = [];

    private readonly List<Particle> m_Particles = [];
    private bool m_Emitting;
    private float m_RoundTime;
    private float m_Owed;
    private int m_Born;
    private Vector3 m_LastOrigin;

    public int Count => m_Particles.Count;

    /// <summary>True while it emits or one of its own particles lives.</summary>
    public bool IsPlaying => m_Emitting || m_Particles.Count > 0;

    /// <summary>True while it or a system below it is playing.</summary>
    public bool IsAlive
    {
        get
        {
            foreach (var system in Family(true))
            {
                if (system.IsPlaying)
                {
                    return true;
                }
            }

            return false;
        }
    }

    /// <summary>Starts the emission, unless it is running. Particles that still live go on.</summary>
    public void Play(bool withChildren = true)
    {
        foreach (var system in Family(withChildren))
        {
            system.StartEmitting();
        }
    }

    /// <summary>Ends the emission; particles live to their end.</summary>
    public void Stop(bool withChildren = true)
    {
        foreach (var system in Family(withChildren))
        {
            system.m_Emitting = false;
        }
    }

    /// <summary>Removes the particles that live.</summary>
    public void Clear(bool withChildren = true)
    {
        foreach (var system in Family(withChildren))
        {
            system.m_Particles.Clear();
        }
    }

    /// <summary>Moves the particles that have stayed behind in the world, for when the world itself is moved.</summary>
    public void ShiftWorldParticles(Vector3 offset)
    {
        m_LastOrigin += offset;
        for (int i = 0; WorldSpace && i < m_Particles.Count; i++)
        {
            m_Particles[i] = m_Particles[i] with { Start = m_Particles[i].Start + offset };
        }
    }

    /// <summary>Starts anew and jumps to the given time.</summary>
    public void Simulate(float seconds, bool withChildren = true)
    {
        const float Stride = 0.05f;
        foreach (var system in Family(withChildren))
        {
            system.Reset();
            system.StartEmitting();
            for (float left = seconds; left > 0; left -= Stride)
            {
                system.Advance(MathF.Min(left, Stride));
            }
        }
    }

    protected override void OnCreate() => m_Particles.Capacity = (int)(Rate * (Lifetime.Max + 0.2f)) + Burst * 2 + 1;

    protected override void OnEnable()
    {
        base.OnEnable();
        if (PlayOnEnable)
        {
            StartEmitting();
        }
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Reset();
    }

    protected override void OnLateFrame()
    {
        if (IsPlaying)
        {
            Advance(UnscaledTime ? Time.UnscaledDeltaTime : Time.DeltaTime);
        }
    }

    private List<ParticleSystem> Family(bool withChildren)
    {
        s_Family.Clear();
        if (withChildren)
        {
            GetComponentsInChildren(s_Family);
        }
        else
        {
            s_Family.Add(this);
        }

        return s_Family;
    }

    private void Reset()
    {
        m_Emitting = false;
        m_Particles.Clear();
    }

    private void StartEmitting()
    {
        if (!m_Emitting && IsActiveAndEnabled)
        {
            m_Emitting = true;
            m_RoundTime = 0;
            m_Owed = 0;
        }
    }

    private void Advance(float seconds)
    {
        int kept = 0;
        for (int i = 0; i < m_Particles.Count; i++)
        {
            var particle = m_Particles[i];
            particle.Age += seconds;
            if (particle.Age < particle.Lifetime)
            {
                m_Particles[kept++] = particle;
            }
        }

        m_Particles.RemoveRange(kept, m_Particles.Count - kept);
        if (m_Emitting && seconds > 0)
        {
            Emit(seconds);
        }
    }

    private void Emit(float seconds)
    {
        var origin = Transform.Position;

        // The burst waits for the first frame, so an effect may be placed after it was started.
        if (m_RoundTime == 0)
        {
            m_LastOrigin = origin;
            for (int i = 0; i < Burst; i++)
            {
                Bear(origin, 0);
            }
        }

        // Births are spread over the frame, or a fast emitter would leave clumps.
        m_Owed += Rate * (Loop ? seconds : MathF.Min(seconds, Duration - m_RoundTime));
        while (m_Owed >= 1)
        {
            m_Owed--;
            float age = m_Owed / Rate;
            Bear(Vector3.Lerp(origin, m_LastOrigin, Maths.Clamp01(age / seconds)), age);
        }

        m_LastOrigin = origin;
        m_RoundTime += seconds;
        if (m_RoundTime >= Duration)
        {
            m_RoundTime = 0;
            m_Emitting = Loop;
        }
    }

    private void Bear(Vector3 origin, float age)
    {
        var dice = new Scatter(Id * 7919 + m_Born++);
        var (position, direction) = PlaceInShape(ref dice);
        var velocity = direction * dice.Within(Speed);
        var world = Transform.LocalToWorld;
        m_Particles.Add(new Particle
        {
            Start = WorldSpace ? origin + Vector3.TransformNormal(position, world) : position,
            Velocity = WorldSpace ? Vector3.TransformNormal(velocity, world) : velocity,
            Colour = (SecondColour.A > 0 ? Colour.Lerp(StartColour, SecondColour, dice.Next()) : StartColour).ToVector(),
            Lifetime = dice.Within(Lifetime),
            Age = age,
            Dice = dice,
        });
    }

    private struct Particle
    {
        public Vector3 Start;
        public Vector3 Velocity;
        public Vector4 Colour;
        public float Lifetime;
        public float Age;

        /// <summary>Rolled anew from the same state for each picture: size, spin and wandering.</summary>
        public Scatter Dice;
    }
}
