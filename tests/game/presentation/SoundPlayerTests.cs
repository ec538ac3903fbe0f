/*
 * Tests which listener hears, how clips vary between reads, and whether a sound's controls stay
 * with its own play. Reading AudioClipBase.clip is a draw that can change pitch or sound, so the
 * tests read it repeatedly and compare the results.
 */
namespace Tests;

public sealed class SoundPlayerTests : WorldTest
{
    [Fact]
    public void TheMostImportantListenerHearsAndHandsOverWhenItIsSwitchedOffOrDestroyed()
    {
        Spawn<AudioController>();
        AudioListenerItem[] items = [.. ((int[])[3, 20, 5]).Select(rank => MakeObject<AudioListenerItem>($"\"m_ImportanceValue\": {rank}"))];
        int Hearer()
        {
            Step(2);
            // Assert.Single fails if two listeners are active at once, as well as if none is.
            return Assert.Single(items, item => item.AudioListenerActiveAndEnabled).ImportanceValue;
        }

        Assert.Equal(20, Hearer());
        items[1].SceneObject.SetActive(false);
        Assert.Equal(5, Hearer());
        items[2].SceneObject.Destroy();
        // The item of rank 20 is off and that of rank 5 destroyed, which leaves 3.
        Assert.Equal(3, Hearer());
        items[1].SceneObject.SetActive(true);
        Assert.Equal(20, Hearer());
    }

    [Fact]
    public void ACountClimbsAnOctaveAndStartsAnewAfterAPause()
    {
        var count = Content.Load<AudioClipBase>("sound/clips/count")!;
        float[] pitches = [.. Enumerable.Range(0, 20).Select(_ => count.clip.pitch)];
        Run(0.5f);
        // The ninth read is at 1.5 and the twentieth at 2, double the pitch; after 0.5 s without a
        // read it is back at 1.
        Assert.Equal((1f, 1.5f, 2f, 1f), (pitches[0], pitches[8], pitches[19], count.clip.pitch));
    }

    [Fact]
    public void ClicksVaryALittleAndSplatsAreDrawnFromAll()
    {
        Clip[] Draw(string name) => [.. Enumerable.Range(0, 40).Select(_ => Content.Load<AudioClipBase>($"sound/clips/{name}")!.clip)];
        Assert.InRange(Draw("click").Max(clip => clip.pitch) - Draw("click").Min(clip => clip.pitch), 0.02f, 0.1f);
        // Forty draws make it very unlikely that one of the three sounds is missed by chance.
        Assert.Equal(3, Draw("splat").DistinctBy(clip => clip.audioClip).Count());
    }

    [Fact]
    public void StopAndPitchReachOnlyAClipsOwnPlay()
    {
        // With one source preloaded, the second sound can take over the source that the first has
        // finished with.
        MakeObject<AudioPoolManager>("\"m_PreLoatCount\": 1");
        AudioPoolClip Clip(string path) => new() { m_Clip = Content.Load<AudioClip>(path) };
        (AudioPoolClip first, AudioPoolClip second) = (Clip("ui/sounds/tick"), Clip("ui/sounds/sting"));
        first.PlayClip();
        Run(first.Length + 0.1f);
        AudioSource source = second.PlayClip()!;

        // The first clip's play is over, so its pitch and stop must not touch the source now
        // playing the second.
        first.Pitch = 2;
        first.Stop();

        Assert.Equal((true, 1f), (source.IsPlaying, source.Pitch));
    }
}
