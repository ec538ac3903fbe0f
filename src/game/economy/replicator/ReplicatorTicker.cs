namespace Zimbler.Economy;

/// <summary>The flap over a prize wheel. A peg bends it aside; when the peg slips through, it clicks and swings back.</summary>
public sealed class ReplicatorTicker : Component
{
    private const float MostBend = 32f;
    private const float RestingBend = 10f;

    /// <summary>Degrees of the wheel before the top from which a peg touches the flap.</summary>
    private const float Reach = 6f;
    private const float SwingRate = 42f;
    private const float SwingDamping = 16f;

    [Authored] private UIAudioSource m_Tick = null!;

    private float m_KickedTo;
    private float m_SinceKick;
    private bool m_PegIsThrough;
    private float m_Bend;

    public bool IsAtRest => MathF.Abs(m_Bend) < RestingBend;

    /// <summary>A peg has passed; clockwise if the turn is below 0.</summary>
    public void Kick(float turn)
    {
        (m_KickedTo, m_SinceKick, m_PegIsThrough) = (-MathF.Sign(turn) * MostBend, 0f, true);
        if (LocalData.VolumeAmbient > 0)
        {
            m_Tick.Play();
        }
    }

    /// <summary>Once a frame: how many degrees the nearest peg stands to the left of the top.</summary>
    public void Lean(float peg)
    {
        // The peg that has just slipped through does not push again until it has been out of reach.
        m_PegIsThrough &= MathF.Abs(peg) < Reach;
        float pushed = MathF.Abs(peg) < Reach && !m_PegIsThrough ? (MathF.Sign(peg) - (peg / Reach)) * MostBend : 0f;
        float swing = m_KickedTo * MathF.Exp(-SwingDamping * m_SinceKick) * MathF.Cos(SwingRate * m_SinceKick);
        m_Bend = Maths.Clamp(pushed + swing, -MostBend, MostBend);
        m_SinceKick += Time.DeltaTime;
        Transform.LocalEulerAngles = new Vector3(0f, 0f, m_Bend);
    }
}
