/*
 * Joins the renderer that supplies samples, the mix that asks it for them and the device that
 * plays the mix. The mix must exist before the device, whose thread starts at once.
 */
namespace Desktop;

/// <summary>Lets the player hear the engine's voices.</summary>
public sealed class SoundOutput : IDisposable
{
    private readonly ClipRenderer m_Renderer = new();
    private readonly SoundMix m_Mix;
    private readonly SoundDevice m_Device;

    public SoundOutput()
    {
        m_Mix = new SoundMix(m_Renderer.SamplesOf);
        m_Device = new SoundDevice(m_Mix);
        Resources.GivingBackMemory += m_Renderer.ForgetSilentMusic;
    }

    /// <summary>Call it after every frame.</summary>
    public void Follow()
    {
        m_Mix.Follow();
        m_Renderer.ForgetOldMusic();
    }

    public void Hush() => m_Mix.Hush();

    public void Dispose()
    {
        // The event is static and would otherwise keep the renderer alive.
        Resources.GivingBackMemory -= m_Renderer.ForgetSilentMusic;
        m_Device.Dispose();
    }
}
