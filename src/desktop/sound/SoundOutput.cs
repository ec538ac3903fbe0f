namespace Desktop;

/// <summary>Lets the player hear the engine's voices. It has to exist before content is loaded, to learn of every clip.</summary>
public sealed class SoundOutput : IDisposable
{
    private readonly ClipRenderer m_Renderer = new();
    private readonly SoundMix m_Mix;
    private SoundDevice? m_Device;

    public SoundOutput() => m_Mix = new SoundMix(m_Renderer.SamplesOf);

    /// <summary>Call it after every frame.</summary>
    public void Follow()
    {
        if (m_Device == null)
        {
            m_Device = new SoundDevice(m_Mix);
            m_Renderer.Start();
        }

        m_Mix.Follow();
    }

    public void Hush() => m_Mix.Hush();

    public void Dispose()
    {
        m_Renderer.Dispose();
        m_Device?.Dispose();
    }
}
