namespace Zimbler.Level;

/// <summary>Slows time down when the hero enters its volume, so that one leap is long enough for a look around.</summary>
public sealed class TriggerSlowMotion : Component
{
    /// <summary>Real seconds. He covers about a third of the usual way in them.</summary>
    public float m_Seconds = 1;

    [Callable]
    private void OnTriggerEntered() => PlayerController.Instance.SlowDownTime = m_Seconds;
}
