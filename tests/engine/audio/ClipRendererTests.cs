namespace Tests;

public sealed class ClipRendererTests : WorldTest
{
    private readonly ClipRenderer m_Renderer = new();
    private readonly AudioClip m_Music;
    private readonly AudioClip m_Tick = new SilentClip();

    public ClipRendererTests()
    {
        AddFile("song.music", """{ "Tracks": [{ "Instrument": { "Layers": {} }, "Notes": "A4 -*7" }] }""");
        m_Music = Content.Load<AudioClip>("song")!;
    }

    [Fact]
    public void MusicIsMadeWhenItPlaysAndForgottenSomeTimeAfterItsEnd()
    {
        Play(30f);
        Assert.NotNull(m_Music.SamplesIfReady);

        Rest((float)ClipRenderer.SecondsMusicIsKept - 1f);
        Assert.NotNull(m_Music.SamplesIfReady);

        Rest(2f);
        Assert.Null(m_Music.SamplesIfReady);
        Assert.NotNull(m_Tick.SamplesIfReady);

        Play(1f);
        Assert.NotNull(m_Music.SamplesIfReady);
    }

    [Fact]
    public void BehindACoverSilentMusicGoesUnlessItIsAboutToPlay()
    {
        Resources.GivingBackMemory += m_Renderer.ForgetSilentMusic;
        Play(1f);
        m_Renderer.SamplesOf(m_Music);
        m_Renderer.ForgetOldMusic();
        Resources.GiveBackMemory();
        Assert.NotNull(m_Music.SamplesIfReady);

        Rest(1f);
        new Workshop().MakeAhead(m_Music);
        Resources.GiveBackMemory();
        Assert.NotNull(m_Music.SamplesIfReady);

        Play(1f);
        Rest(1f);
        Resources.GiveBackMemory();
        Assert.Null(m_Music.SamplesIfReady);
        Resources.GivingBackMemory -= m_Renderer.ForgetSilentMusic;
    }

    private void Play(float seconds)
    {
        for (float played = 0; played < seconds; played++)
        {
            SpinWait.SpinUntil(() => m_Renderer.SamplesOf(m_Music) != null && m_Renderer.SamplesOf(m_Tick) != null);
            Rest(1f);
        }
    }

    private void Rest(float seconds)
    {
        Run(seconds, 0.5f);
        m_Renderer.ForgetOldMusic();
    }
}
