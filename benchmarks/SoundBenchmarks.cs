using BenchmarkDotNet.Attributes;

namespace Benchmarks;

/// <summary>What sound costs the main thread, the device's thread and the thread that makes the music.</summary>
[MemoryDiagnoser]
public class SoundBenchmarks : HeldWorld
{
    private const int Voices = 16;

    private readonly SoundMix m_Mix = new(clip => clip.Samples);
    private readonly Vector2[] m_Frames = new Vector2[AudioClip.SampleRate / 60];
    private AudioClip m_Music = null!;

    [Benchmark]
    public void FollowSixteenVoices() => m_Mix.Follow();

    [Benchmark]
    public void MixOneFrameOfSixteenVoices()
    {
        m_Mix.Follow();
        m_Mix.Fill(m_Frames);
    }

    [Benchmark]
    public short[] RenderTheLevelMusic() => m_Music.Copy().Samples;

    protected override void Fill()
    {
        m_Music = Content.Load<AudioClip>("themes/mossbell/sounds/level")!;
        for (int i = 0; i < Voices; i++)
        {
            AudioSource source = new SceneObject("Voice").AddComponent<AudioSource>();
            (source.Clip, source.Loop, source.Pitch) = (m_Music, true, 1 + i / 10f);
            source.Play();
        }
    }
}
