namespace Tests;

public sealed class SoundMixTests : WorldTest
{
    private const float Amplitude = 0.5f;

    /// <summary>The steepest slope of the test tone; anything clearly above it is a click.</summary>
    private const float SmoothStep = 1.1f * Amplitude * MathF.Tau * 440 / AudioClip.SampleRate;

    private readonly SoundTape m_Tape = new();
    private readonly AudioSource m_Source;

    public SoundMixTests()
    {
        m_Source = Spawn<AudioSource>();
        m_Source.Clip = new ToneClip();
    }

    private float[] Heard => Hearing.Left(m_Tape.Frames);

    [Theory]
    [InlineData(1, 1, 0, 0.5, 0.5)]
    [InlineData(1.5f, 0.5f, -1, 0.25, 0)]
    [InlineData(0.25f, 1, 0.5f, 0.25, 0.5)]
    public void PitchVolumeAndPanAreThoseOfTheSource(float pitch, float volume, float pan, double left, double right)
    {
        (m_Source.Pitch, m_Source.Volume, m_Source.Pan) = (pitch, volume, pan);
        m_Source.Play();
        Record(0.5f);

        Assert.Equal(left, Heard.StrengthOf(440 * pitch), tolerance: 0.002);
        Assert.Equal(right, m_Tape.Frames.ToArray().Max(frame => frame.Y), tolerance: 0.002);
    }

    [Fact]
    public void AScheduledSoundBeginsAndEndsOnTheSample()
    {
        m_Source.PlayDelayed(0.123f);
        Record(1.5f);

        Assert.Equal(AudioClip.FramesIn(0.123) + 1, Array.FindIndex(Heard, sample => sample != 0));
        Assert.Equal(AudioClip.FramesIn(1.123) - 1, Array.FindLastIndex(Heard, sample => sample != 0));
    }

    [Fact]
    public void LoopingPausingMutingAndStoppingNeverClick()
    {
        m_Source.Loop = true;
        m_Source.Play();
        Record(1.25f);
        Action[] changes = [m_Source.Pause, m_Source.Resume, () => m_Source.Mute = true, () => m_Source.Mute = false, m_Source.Stop];
        foreach ((int index, Action change) in changes.Index())
        {
            change();
            Record(7 * FrameTime);
            Assert.Equal(index % 2 * Amplitude, Heard[^1000..].Peak(), tolerance: 0.001f);
        }

        Assert.InRange(Heard.GreatestStep(), 0, SmoothStep);
    }

    [Fact]
    public void ASilentEndTakesNoMemoryAndStillItsTimeInALoop()
    {
        AddFile("test/drip.sound", """{ "Room": 2, "Tracks": { "Instrument": { "Layers": { "Decay": 0.1 } }, "Step": 0.1, "Notes": "A4" } }""");
        AudioClip drip = Content.Load<AudioClip>("test/drip")!;
        (m_Source.Clip, m_Source.Loop) = (drip, true);
        m_Source.Play();
        Record(2 * drip.Length);

        Assert.InRange(drip.Samples.Length, 0.1, 0.8 * AudioClip.FramesIn(drip.Length));
        Assert.Equal(0, Heard.Between(0.85 * drip.Length, drip.Length).Peak());
        Assert.InRange(Heard.Between(drip.Length, drip.Length + 0.05).Peak(), 0.4, 0.6);
    }

    [Fact]
    public void APausedSoundGoesOnWhereItStood()
    {
        m_Source.Play();
        Record(0.5f);
        m_Source.Pause();
        Record(1);
        m_Source.Resume();
        Record(1);

        Assert.Equal(2, (double)Array.FindLastIndex(Heard, sample => sample != 0) / AudioClip.SampleRate, tolerance: 0.03);
    }

    [Fact]
    public void TooManySoundsAtOnceDuckAndRecover()
    {
        for (int i = 0; i < 100; i++)
        {
            m_Source.PlayOneShot(m_Source.Clip);
        }

        Record(2);
        m_Source.Play();
        Record(0.5f);

        Assert.Equal(SoundMix.Ceiling, Heard.Peak(), tolerance: 1e-4f);
        Assert.True(Heard.Between(0.1, 0.9).StrengthOf(3 * 440) < 0.01, "The tone is distorted.");
        Assert.Equal(Amplitude, Heard.Between(2, 2.5).Peak(), tolerance: 0.001f);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void ADeviceThatLagsPlaysASoundOutUnlessItWasStopped(bool stopped, float secondsHeard)
    {
        var mix = new SoundMix(clip => clip.Samples);
        m_Source.Play();
        mix.Follow();
        Pull(mix, 0.01f);
        Step(1, stopped ? 0.5f : 1.5f);
        m_Source.Stop();
        mix.Follow();

        Assert.Equal(secondsHeard, (float)Array.FindLastIndex(Pull(mix, 2), sample => sample != 0) / AudioClip.SampleRate, tolerance: 0.03f);
    }

    [Fact]
    public void AVoiceJoinsInItsPlaceWhenItsSamplesAreReadyAndAfterAHush()
    {
        var mix = new SoundMix(clip => clip.SamplesIfReady);
        m_Source.Play();
        mix.Follow();
        Assert.Equal(0, Pull(mix, 0.1f).Peak());

        Step(1, 0.2506f);
        _ = m_Source.Clip!.Samples;
        mix.Follow();
        float[] joined = Pull(mix, 0.1f);
        Assert.InRange(joined.Prepend(0).ToArray().GreatestStep(), SmoothStep / 2, SmoothStep);

        mix.Hush();
        Assert.Equal(0, Pull(mix, 0.1f)[^100..].Peak());

        Step(1, 0.4994f);
        mix.Follow();
        Assert.Equal(0.25, (double)Array.FindLastIndex(Pull(mix, 1), sample => sample != 0) / AudioClip.SampleRate, tolerance: 0.001);
    }

    [Fact]
    public void FollowingAndFillingAllocateNothing()
    {
        var mix = new SoundMix(clip => clip.Samples);
        var frames = new Vector2[800];
        long allocated = 0;
        for (int frame = 0; frame < 20; frame++)
        {
            m_Source.Play();
            long before = GC.GetAllocatedBytesForCurrentThread();
            mix.Follow();
            mix.Fill(frames);
            allocated += frame < 2 ? 0 : GC.GetAllocatedBytesForCurrentThread() - before;
        }

        Assert.Equal(0, allocated);
    }

    private static float[] Pull(SoundMix mix, float seconds)
    {
        var frames = new Vector2[AudioClip.FramesIn(seconds)];
        mix.Fill(frames);
        return Hearing.Left(frames);
    }

    private void Record(float seconds)
    {
        m_Tape.Follow();
        for (int frame = 0; frame < MathF.Round(seconds / FrameTime); frame++)
        {
            Step();
            m_Tape.Follow();
        }
    }

    private sealed class ToneClip : AudioClip
    {
        public override float Length => 1;

        protected override short[] Render() => [.. Enumerable.Range(0, SampleRate).Select(i => ToSample(Amplitude * (float)Math.Sin(Math.Tau * 440 * i / SampleRate)))];
    }
}
