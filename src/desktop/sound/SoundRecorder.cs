namespace Desktop;

/// <summary>Records what the game plays into a WAV file. It goes by the game's clock, so it needs no sound device.</summary>
public sealed class SoundRecorder(string path) : IDisposable
{
    private readonly SoundTape m_Tape = new();

    public void Follow() => m_Tape.Follow();

    public unsafe void Dispose()
    {
        fixed (Vector2* frames = m_Tape.Frames)
        {
            var wave = new Wave { SampleCount = (uint)m_Tape.Frames.Length, SampleRate = AudioClip.SampleRate, SampleSize = 32, Channels = 2, Data = frames };
            if (!Raylib.ExportWave(wave, path))
            {
                Logger.Error($"[SoundRecorder] The recording could not be saved as {path}.");
            }
        }
    }
}
