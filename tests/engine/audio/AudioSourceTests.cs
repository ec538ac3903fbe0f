namespace Tests;

public sealed class AudioSourceTests : WorldTest
{
    private const float Tick = 0.05f;

    private readonly AudioSource m_Source;

    public AudioSourceTests()
    {
        m_Source = Spawn<AudioSource>();
        m_Source.Clip = new SilentClip();
    }

    [Theory]
    [InlineData(0, 1, 20)]
    [InlineData(0.5f, 1, 30)]
    [InlineData(0, 2, 10)]
    [InlineData(0.5f, 0.25f, 90)]
    public void PlaysFromTheCallToTheFirstFrameAfterItsEndInRealSeconds(float delay, float pitch, int frames)
    {
        Time.Scale = 0;
        m_Source.Pitch = pitch;
        m_Source.PlayDelayed(delay);
        Assert.True(m_Source.IsPlaying);

        Step(frames - 1, Tick);
        Assert.True(m_Source.IsPlaying);
        Step(1, Tick);
        Assert.False(m_Source.IsPlaying);
        Assert.True(Audio.Voices.IsEmpty);
    }

    [Fact]
    public void PauseAndPitchZeroBothStandStillButOnlyOneCountsAsPlaying()
    {
        m_Source.Play();
        Run(0.5f, Tick);
        m_Source.Pause();
        Run(3, Tick);
        Assert.Equal((false, true), (m_Source.IsPlaying, m_Source.IsPaused));

        m_Source.Resume();
        m_Source.Pitch = -1;
        Run(3, Tick);
        Assert.True(m_Source.IsPlaying);
        Assert.Equal(0.5, Audio.Voices[0].Position, 3);
    }

    [Fact]
    public void OneShotsOverlapALoopAndSwitchingOffStopsAll()
    {
        m_Source.Loop = true;
        m_Source.Play();
        m_Source.PlayOneShot(m_Source.Clip, 0.5f);
        m_Source.Play();
        Assert.Equal([0.5f, 1], Audio.Voices.ToArray().Select(voice => voice.Gain));

        Run(2.25f, Tick);
        Assert.Equal(0.25, Assert.Single(Audio.Voices.ToArray()).Position, 3);

        m_Source.SceneObject.SetActive(false);
        m_Source.Play();
        Assert.True(Audio.Voices.IsEmpty);

        m_Source.PlayOnEnable = true;
        m_Source.SceneObject.SetActive(true);
        Assert.True(m_Source.IsPlaying);
    }

    [Theory]
    [InlineData(0, new[] { 0.0, 0, 0, 0 })]
    [InlineData(2, new[] { 0.0, 4, 8, 0 })]
    public void EachPlayOfAPieceWithSectionsBeginsWithTheNext(int section, double[] starts)
    {
        AddFile("song.music", $$"""{ "Tempo": 120, "Section": {{section}}, "Tracks": [{ "Instrument": { "Layers": {} }, "Step": 4, "Notes": "A4 | - | - | - | - | - |" }] }""");
        m_Source.Clip = Content.Load<MusicClip>("song");
        Assert.All(starts, start =>
        {
            m_Source.Play();
            Assert.Equal(start, Assert.Single(Audio.Voices.ToArray()).Position, 3);
        });
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(4)]
    [InlineData(12)]
    public void SectionsThatDoNotDivideThePieceAreAnError(int section)
    {
        AddFile("song.music", $$"""{ "Section": {{section}}, "Tracks": [{ "Instrument": { "Layers": {} }, "Step": 4, "Notes": "A4 -*5" }] }""");
        Content.Load<MusicClip>("song");
        ExpectError($"song.music: Section: {section} bars do not divide the piece");
    }

    [Fact]
    public void DistanceCountsFromTheListenerEnabledLast()
    {
        Spawn<AudioListener>();
        AudioListener near = Spawn<AudioListener>();
        near.Transform.Position = new Vector3(0, 0, 20);
        m_Source.Transform.Position = new Vector3(0, 0, 30);
        m_Source.Distance = 40;
        AudioListener.Volume = 0.5f;
        m_Source.Play();
        Assert.Equal(0.375f, Audio.Voices[0].Gain, 4);

        near.Enabled = false;
        m_Source.IgnoreListenerVolume = true;
        Assert.Equal(0.25f, Audio.Voices[0].Gain, 4);
    }

    [Fact]
    public void GroupsFollowTheirParameterTheirParentAndTheSnapshots()
    {
        AddFile("t/mixer.asset", """
            { "$type": "AudioMixer", "Parameters": { "Level": 0 },
              "Snapshots": [{ "Name": "Main" }, { "Name": "Hushed", "Levels": { "all": -40 } }] }
            """);
        AddFile("t/all.asset", """{ "$type": "AudioMixerGroup", "Mixer": "t/mixer" }""");
        AddFile("t/some.asset", """{ "$type": "AudioMixerGroup", "Mixer": "t/mixer", "Parent": "t/all", "Parameter": "Level" }""");
        AudioMixer mixer = Content.Load<AudioMixer>("t/mixer")!;
        AudioMixerGroup group = Content.Load<AudioMixerGroup>("t/some")!;

        Assert.True(mixer.SetParameter("Level", -20));
        Assert.False(mixer.SetParameter("Other", -20));
        Assert.Null(mixer.FindSnapshot("Other"));
        Assert.Equal(0.1f, group.Gain, 4);

        for (int frame = 0; frame < 10; frame++)
        {
            mixer.FindSnapshot("Hushed")!.TransitionTo(1);
            Step(1, Tick);
        }

        Assert.Equal(0.01f, group.Gain, 4);
        mixer.FindSnapshot("Main")!.TransitionTo(0);
        Assert.Equal(0.1f, group.Gain, 4);
        mixer.SetParameter("Level", AudioMixer.Silence);
        Assert.Equal(0, group.Gain);
    }
}
