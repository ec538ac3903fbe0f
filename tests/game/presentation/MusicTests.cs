/*
 * Checks how music and ambience follow each other, with timings in game seconds, and how volumes
 * reach the mixer and the save. Tests start silent tunes made by Tune, run the clock and compare
 * Playing, a line with the name and volume of each voice in the order they started.
 */
using static Zimbler.Presentation.AudioControllerNew;

namespace Tests;

public sealed class MusicTests : WorldTest
{
    /// <summary>
    /// A power of two, so that 32 steps add up to exactly half a second without rounding errors.
    /// </summary>
    private const float Tick = 1f / 64;

    private static AudioControllerNew Controller => AudioControllerNew.Instance;

    /// <summary>Each clip that plays or waits, oldest first, with its volume.</summary>
    private static string Playing => string.Join(' ', Audio.Voices.ToArray().Select(voice => $"{voice.Clip.Name}={voice.Gain:0.0}"));

    [Fact]
    public void NewMusicWaitsHalfASecondAndThenCrossesTheOldInOne()
    {
        Controller.PlayMusicNow(Tune("old", 0.8f));
        Run(1, Tick);
        Controller.PlayMusic(Tune("new", 0.4f));

        // The new music waits 0.5 s, then both fade for one second: halfway through, 0.8 has
        // fallen to 0.4 and the new one has reached half of its 0.4.
        foreach (string expected in (string[])["old=0.8 new=0.0", "old=0.4 new=0.2", "new=0.4", "new=0.4"])
        {
            Run(0.5f, Tick);
            Assert.Equal(expected, Playing);
        }

        // Two seconds have passed, but the new music stood still for the first half second.
        Assert.Equal(1.5, Audio.Voices[0].Position, tolerance: 1e-3);
    }

    [Fact]
    public void OnlyTheMusicRetiredLastWaitsForItsSuccessor()
    {
        Controller.PlayMusicNow(Tune("first"));
        Controller.PlayMusic(Tune("second"));
        Run(0.2f, Tick);
        Controller.PlayMusic(Tune("third"));

        Run(0.4f, Tick);
        // When third is asked for, second becomes the one that waits, and first starts to fade at
        // once. After 0.4 s it is at 0.6, and after 0.6 s third is 0.1 s into its own fade.
        Assert.Equal("first=0.6 second=0.0 third=0.0", Playing);
        Run(0.2f, Tick);
        Assert.Equal("first=0.4 third=0.1", Playing);
    }

    [Fact]
    public void MusicAndAmbienceEndSeparatelyAndThePoolGrows()
    {
        Controller.PlayAmbientNow(Tune("wind"));
        for (int i = 0; i < 10; i++)
        {
            Controller.PlayMusic(Tune("tune"));
        }

        // No step lies between the calls, so the ten tunes and the wind all still hold a voice.
        Assert.Equal(11, Audio.Voices.Length);
        Controller.StopMusic();
        Assert.Equal("wind=1.0", Playing);

        Controller.PlayAmbient(default);
        // A clip without a sound fades the wind out: half a second of waiting and one of fading
        // fit into 1.6 s. The current clip is still reported as the wind.
        Run(1.6f);
        Assert.Equal(("", "wind"), (Playing, Controller.CurrentAmbientClip.m_Clip!.Name));
    }

    /// <summary>
    /// The volume is kept between 0 and 1. The gain doesn't follow it in a straight line: half the
    /// volume gives a tenth.
    /// </summary>
    [Theory]
    [InlineData(-1, 0, 0)]
    [InlineData(0.5f, 0.5f, 0.1f)]
    [InlineData(2, 1, 1)]
    public void AVolumeReachesItsGroupAndTheSaveFile(float asked, float kept, float gain)
    {
        Controller.VolumeMusic = asked;
        Controller.SaveSoundVolumes();

        Assert.Equal((kept, 1f), (LocalData.VolumeMusic, LocalData.VolumeAmbient));
        Assert.Equal(gain, Content.Load<AudioMixerGroup>("sound/mixer/music")!.Gain, tolerance: 1e-5f);
        Assert.Equal(1, Content.Load<AudioMixerGroup>("sound/mixer/effects")!.Gain);
    }

    private static AmbientClip Tune(string name, float volume = 1) => new() { m_Clip = new SilentClip { Name = name, Seconds = 10 }, m_Volume = volume };
}
