using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Sends a mix to the speakers. Finding them can take long, so a thread of its own opens and closes the device.</summary>
public sealed unsafe class SoundDevice : IDisposable
{
    /// <summary>What raylib leaves of a stream that is panned to the middle.</summary>
    private const float CentreGain = 0.6875f;

    private static SoundMix? s_Mix;

    private readonly ManualResetEventSlim m_Closing = new();
    private readonly Thread m_Thread;

    public SoundDevice(SoundMix mix)
    {
        s_Mix = mix;
        m_Thread = new Thread(Run) { Name = "Sound device", IsBackground = true };
        m_Thread.Start();
    }

    public void Dispose()
    {
        // A sound server that hangs must not keep the game from closing.
        m_Closing.Set();
        m_Thread.Join(TimeSpan.FromSeconds(2));
    }

    /// <summary>Without a sound card, ALSA would print a page of complaints.</summary>
    private static void QuietenAlsa()
    {
        if (NativeLibrary.TryLoad("libasound.so.2", out nint alsa) && NativeLibrary.TryGetExport(alsa, "snd_lib_error_set_handler", out nint setHandler))
        {
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void>, int>)setHandler)(&Ignore);
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore()
    {
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(void* buffer, uint frames) => s_Mix!.Fill(new Span<Vector2>(buffer, (int)frames));

    private void Run()
    {
        QuietenAlsa();
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady())
        {
            World.Post(() => Logger.Info("[SoundDevice] There is no sound device; the game stays silent."));
            return;
        }

        AudioStream stream = Raylib.LoadAudioStream(AudioClip.SampleRate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.SetAudioStreamVolume(stream, 1 / CentreGain);
        Raylib.PlayAudioStream(stream);
        m_Closing.Wait();
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }
}
