/*
 * Counts beats from frame time and reports one pick-up to the coin sound manager at each new beat.
 * Enabled doubles as the playing state: Play rewinds and raises it, while Stop and the end of the
 * group lower it.
 */
namespace Zimbler.DevTools;

/// <summary>Plays the coin melody as a group of seven coins would, one on each beat.</summary>
public sealed class CoinSoundDebugger : Component
{
    private const int Coins = 7;

    [Authored] private CoinMelody? m_CoinMelody;
    [Authored] private CoinSoundManager m_Manager = null!;
    [Authored] private int m_BPM = 120;

    /// <summary>
    /// In beats, not seconds: at 120 BPM, half a second adds 1.
    /// </summary>
    private float m_Timer;
    /// <summary>
    /// The last beat reached; -1 lets beat 0 sound at once.
    /// </summary>
    private int m_Beat = -1;

    public CoinMelody? CoinMelody => m_CoinMelody;

    [Callable]
    public void Play() => (m_Timer, m_Beat, Enabled) = (0f, -1, true);

    [Callable]
    public void Stop() => Enabled = false;

    [Callable]
    public void MinSpeed() => m_BPM = 100;

    [Callable]
    public void MaxSpeed() => m_BPM = 150;

    protected override void OnCreate() => Enabled = false;

    protected override void OnFrame()
    {
        m_Timer += m_BPM / 60f * Time.DeltaTime;
        if ((int)m_Timer <= m_Beat)
        {
            return;
        }

        m_Beat = (int)m_Timer;
        // Beat 7 plays nothing and ends the run.
        Enabled = m_Beat < Coins;
        if (Enabled)
        {
            m_Manager.OnPickUp(m_Beat, Coins, nextInSequence: true, 60f / m_BPM);
        }
    }
}
