namespace Zimbler.Player;

/// <summary>
/// Keeps the view moving evenly where the hero does not: he takes off at full speed and dashes from one step to the next, a landing sets him back onto the row
/// by a part of a step, and a death or the finish stops him dead.
/// </summary>
public sealed class CameraGlide
{
    private const float CatchUpSeconds = 0.4f;
    private const float BrakingSeconds = 0.15f;

    private float m_Speed;
    private bool m_Coasting;

    /// <summary>How far along the track the view is ahead of the hero.</summary>
    public float Lead { get; private set; }

    public void Reset()
    {
        Lead = m_Speed = 0f;
        m_Coasting = false;
    }

    /// <summary>The hero has become faster by this much at once; the view picks it up and catches up with him.</summary>
    public void PullAway(float speed) => m_Speed -= speed;

    /// <summary>The hero was moved along the track by this much; the view follows at leisure.</summary>
    public void Absorb(float jump) => Lead -= jump;

    /// <summary>The hero has stopped; the view rolls on from this speed and comes to rest.</summary>
    public void Coast(float speed)
    {
        m_Speed = speed;
        m_Coasting = true;
    }

    public void Advance(float deltaTime)
    {
        if (m_Coasting)
        {
            float speedBefore = m_Speed;
            m_Speed *= MathF.Exp(-deltaTime / BrakingSeconds);
            Lead += (speedBefore - m_Speed) * BrakingSeconds;
        }
        else
        {
            Lead = Maths.Spring(Lead, ref m_Speed, CatchUpSeconds, deltaTime);
        }
    }
}
