/*
 * Checks how pooled clips share a fixed set of audio sources: the limit, delayed plays, pausing,
 * random picks and mixer groups. The constructor spawns the pool first, because the clips reach it
 * without being handed it. Each test then plays silent clips built by Clip and judges the returned
 * source or the list of voices.
 */
namespace Tests;

public sealed class AudioPoolTests : WorldTest
{
    private readonly AudioPoolManager m_Pool;

    public AudioPoolTests() => m_Pool = Spawn<AudioPoolManager>();

    [Fact]
    public void TheSeventeenthSoundIsDroppedButADelayedOneTakesWhatIsFreeThen()
    {
        AudioPoolClip clip = Clip();
        Assert.Equal(16, Enumerable.Range(0, 16).Select(_ => clip.PlayClip()!.Id).Distinct().Count());
        Assert.Null(clip.PlayClip());

        // No source is free at the call, so it returns null, but the delayed clip asks again after
        // 1.5 s. By 1.6 s the first sixteen have ended and its voice is the only one.
        AudioPoolClip late = Clip(delay: 1.5f);
        Assert.Null(late.PlayClip());
        Run(1.6f);
        Assert.Same(late.m_Clip, Assert.Single(Audio.Voices.ToArray()).Clip);
    }

    [Fact]
    public void ADelayedPlayKeepsItsSourceWaitsInScaledTimeAndCannotBeStopped()
    {
        AudioPoolClip late = Clip(delay: 0.5f);
        AudioSource kept = late.PlayClip()!;
        Assert.NotSame(kept, Clip().PlayClip());
        late.Stop();

        // At scale 0 the 0.6 s use up none of the 0.5 s delay, while the same 0.6 s at scale 1 do.
        Time.Scale = 0;
        Run(0.6f);
        Assert.False(kept.IsPlaying);
        Time.Scale = 1;
        Run(0.6f);
        Assert.True(kept.IsPlaying);

        Run(1);
        Assert.Same(kept, m_Pool.FindAudioSource());
    }

    [Fact]
    public void PausedSoundsKeepTheirSourcesAndGoOn()
    {
        AudioSource paused = Clip().PlayClip()!;
        m_Pool.Pause();
        Assert.NotSame(paused, Clip().PlayClip());
        Run(2);
        m_Pool.UnPause();
        Assert.True(paused.IsPlaying);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    public void ARandomClipPlaysAllItsVariantsButNoneTwiceInARow(int count)
    {
        var random = new AudioPoolRandomClip { m_Clips = [.. Enumerable.Range(0, count).Select(_ => Clip())] };
        AudioPoolClip?[] picks = [.. Enumerable.Range(0, 60).Select(_ => random.GetClip())];

        Assert.Equal(count, picks.Distinct().Count());
        // Zip sets each pick beside its successor, so 60 picks give 59 pairs to compare.
        Assert.All(picks.Zip(picks.Skip(1)), pair => Assert.NotSame(pair.First, pair.Second));
    }

    [Fact]
    public void TheCallersGroupWinsOverTheRandomClipsOverTheVariants()
    {
        AudioMixerGroup callers = new(), randoms = new(), variants = new();
        var random = new AudioPoolRandomClip { m_Clips = [Clip()] };
        random.m_Clips[0].m_AudioMixerGroup = variants;
        Assert.Same(variants, random.PlayClip()!.Group);
        random.m_AudioMixerGroup = randoms;
        Assert.Same(randoms, random.PlayClip()!.Group);
        Assert.Same(callers, random.PlayClip(null, callers)!.Group);

        // Three plays have started three voices, and Stop ends just one of them.
        random.Stop();
        Assert.Equal(2, Audio.Voices.Length);
    }

    private static AudioPoolClip Clip(float delay = 0) => new() { m_Clip = new SilentClip(), m_Delay = delay };
}
