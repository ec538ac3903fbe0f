/*
 * Lets a CharacterSpeech talk through its AudioSource and checks both the sound and the callbacks.
 * Speaker builds the pair from the speech template, and the tests then step the world themselves,
 * as speech goes on only with time.
 */
namespace Tests;

public sealed class SpeechTests : WorldTest
{
    [Fact]
    public void EveryVoiceIsHeardInEveryMoodUntilItsTimeIsUp()
    {
        // Voices are found by their asset files; emotions lies in the same folder but is no voice.
        string[] voices = [.. Content.Files.Where(file => file.StartsWith("characters/voices/") && file.EndsWith(".asset")).Select(Path.GetFileNameWithoutExtension).Except(["emotions"])!];
        Assert.Equal(14, voices.Length);
        List<double> loudness = [];
        foreach ((int index, string voice) in voices.Index())
        {
            (CharacterSpeech speech, AudioSource source) = Speaker(voice);
            var tape = new SoundTape();
            bool over = false;
            float start = Time.Now;
            // The moods take turns: the voice at index 7 speaks in mood 2.
            speech.PlaySpeech(3f, (eVoiceEmotion)(index % 5), () => over = true);
            // Both ends are awaited, the callback and the silent source, so 3 seconds asked for
            // may take up to 3.7.
            while (!over || source.IsPlaying)
            {
                Step();
                tape.Follow();
                Assert.InRange(source.Pitch, 0.75f, 1.6f);
            }

            Assert.InRange(Time.Now - start, 2.99f, 3.7f);
            float[] heard = Hearing.Left(tape.Frames);
            Assert.InRange(heard.Peak(), 0.05f, 0.5f);
            loudness.Add(heard.SeemingLoudness());
        }

        Assert.True(loudness.Max() - loudness.Min() < 4, string.Join(", ", voices.Zip(loudness, (voice, level) => $"{voice} {level:0.0}")));
    }

    [Fact]
    public void StoppingWaitsForTheLastSyllableAndDropsTheSpeechsOwnCallback()
    {
        (CharacterSpeech speech, AudioSource source) = Speaker("Chef");
        List<string> calls = [];
        // Nothing is being said yet, so this callback comes at once.
        speech.StopSpeech(() => calls.Add("idle"));
        speech.PlaySpeech(1f, eVoiceEmotion.Gapless, () => calls.Add("over"));
        speech.StopSpeech(() => calls.Add($"stopped, playing {source.IsPlaying}"));
        // Only "idle" has come so far: the second stop still waits for its syllable.
        Assert.Single(calls);

        Run(2f);
        Assert.Equal(["idle", "stopped, playing False"], calls);
    }

    private (CharacterSpeech Speech, AudioSource Source) Speaker(string voice)
    {
        SceneObject speaker = MakeObject($$"""{ "template": "characters/voices/speech", "voice": "{{voice}}" }""");
        return (speaker.GetComponent<CharacterSpeech>()!, speaker.GetComponent<AudioSource>()!);
    }
}
