/*
 * Turns sounds and music written as JSON into notes and samples and checks both. The clip tests go
 * through Load, which writes test/clip.sound and loads it as a Composition, while the music tests
 * write test/loop.music themselves. Pitch, strength and peak are measured on the finished samples,
 * so the expected numbers follow from the words played and not from a stored recording.
 */
namespace Tests;

public sealed class SynthesisTests : WorldTest
{
    private const string Sine = """{ "Layers": {} }""";

    /// <summary>
    /// A dot rests for a step, a dash lengthens what stands before it, and commas divide a step. So
    /// 'C4,.,-,D4' from beat 2 makes quarters, the dash prolongs the rest, and D4 lands on 2.75.
    /// Shifts by '^' add up: in 'twice^-1' the inner up^2 gives 62 64, heard as 61 63.
    /// </summary>
    [Theory]
    [InlineData("C4 . F#4 - Bb3", "0:60/1 2:66/2 4:58/1")]
    [InlineData("x+E4 - C4,.,-,D4", "0:60/2 0:64/2 2:60/0.25 2.75:62/0.25")]
    [InlineData("up^12*2 | . -*2 A4", "0:72/1 1:74/1 2:72/1 3:74/1 7:69/1")]
    [InlineData("twice^-1", "0:59/1 1:61/1 2:61/1 3:63/1")]
    public void WordsBecomeNotes(string words, string notes)
    {
        Composition clip = Load(Sine, words, """ "Patterns": { "up": "C4 D4", "twice": ["up", "up^2"] }, """);

        Assert.Equal(notes, string.Join(' ', clip.Notes.Select(note => $"{note.Beat}:{note.Key}/{note.Beats}")));
    }

    /// <summary>
    /// A mistake inside a pattern is told under the pattern's name. In 'C4*4 | a' the first bar
    /// line falls rightly after beat 4, but the one in a comes three beats later, at beat 7 and so
    /// within bar 2.
    /// </summary>
    [Theory]
    [InlineData(Sine, "C4 H4", "", "Tracks[0].Notes: 'H4' is neither a note nor a pattern")]
    [InlineData(Sine, "C4:y", "", "Tracks[0].Notes: 'C4:y' is neither")]
    [InlineData(Sine, "C4*0", "", "Tracks[0].Notes: 'C4*0' must be played 1 to 999 times")]
    [InlineData(Sine, "C4*4 | a", """ "Patterns": { "a": "C4*3 |" }, """, "Patterns[a]: a bar line stands in the middle of bar 2")]
    [InlineData(Sine, "a", """ "Patterns": { "a": "b", "b": "a" }, """, "Patterns[b]: the pattern 'a' plays itself")]
    [InlineData(Sine, "C4", """ "Peak": 1, """, "Peak: above 0")]
    [InlineData(Sine, "C4", """ "Tempo": 0, """, "Tempo and BeatsPerBar must be above 0")]
    [InlineData("null", "C4", "", "Tracks[0].Instrument: a track needs one")]
    [InlineData("""{ "Layers": { "Decay": -1 } }""", "C4", "", "Tracks[0].Instrument.Layers: Attack, Decay and Release must not be below 0")]
    [InlineData("""{ "Layers": { "Wave": "Oboe" } }""", "C4", "", "Tracks[0].Instrument.Layers[0].Wave: 'Oboe' is no Waveform")]
    public void AMistakeIsToldWithFileAndFieldAndTheClipStillPlays(string instrument, string words, string fields, string problem)
    {
        Composition clip = Load(instrument, words, fields);

        ExpectError($"test/clip.sound: {problem}");
        Assert.InRange(clip.Samples.Length, 0, AudioClip.FramesIn(clip.Length));
    }

    /// <summary>
    /// The note starts at beat 1 and is held for two, a beat being a second by default. Release
    /// alone gives 3 + 0.25. Decay without Release rings on past the beats: 1 + 0.5 + 4. At tempo
    /// 120 the note is let go at 1.5, then 0.5 of Release and 1 of Room make 3. A loop counts its
    /// four beats only.
    /// </summary>
    [Theory]
    [InlineData("""{ "Release": 0.25 }""", "", 3.25f)]
    [InlineData("""{ "Attack": 0.5, "Decay": 4 }""", "", 5.5f)]
    [InlineData("""{ "Decay": 4, "Release": 0.5 }""", """ "Tempo": 120, "Room": 1, """, 3f)]
    [InlineData("""{ "Decay": 4 }""", """ "Loop": true, """, 4f)]
    public void AClipKnowsItsLengthBeforeItHasSamples(string layer, string fields, float seconds)
    {
        Composition clip = Load($$"""{ "Layers": {{layer}} }""", ". A4 - .", fields);

        Assert.Equal(seconds, clip.Length, tolerance: 1e-4f);
        // Must stay before the first read of Samples, since that read is what makes them.
        Assert.Null(clip.SamplesIfReady);
        Assert.InRange(clip.Samples.Length, 0.6 * AudioClip.FramesIn(seconds), AudioClip.FramesIn(seconds));
        Assert.Same(clip.Samples, clip.SamplesIfReady);
    }

    [Theory]
    [InlineData("Sine", "A4", 440)]
    [InlineData("Triangle", "C4", 261.63)]
    [InlineData("Square", "E5", 659.26)]
    [InlineData("Saw", "G3", 196)]
    [InlineData("Pluck", "A2", 110)]
    [InlineData("Pluck", "C6", 1046.5)]
    public void EveryWaveIsInTuneAndBeginsAndEndsInSilence(string wave, string note, double hertz)
    {
        float[] samples = Load($$"""{ "Layers": { "Wave": "{{wave}}" } }""", note, """ "Peak": -20, """).Heard();

        Assert.InRange(samples.Between(0.05, 0.35).CentsOff(hertz), -2, 2);
        Assert.Equal(0.1f, samples.Peak(), tolerance: 1e-5f);
        Assert.InRange(MathF.Abs(samples[0]) + MathF.Abs(samples[^1]), 0, 0.001f);
    }

    /// <summary>
    /// A glide is even in semitones, not in hertz: halfway from 220 to 880 lies 440, not 550.
    /// Vibrato at 0.5 a second takes two seconds a turn, so after a quarter of it, at 0.5 seconds,
    /// the note stands its full 12 semitones higher.
    /// </summary>
    [Theory]
    [InlineData("{}", "A3>A5 -", 0.99, 1.01, 440)]
    [InlineData("""{ "Bend": 12, "BendTime": 30 }""", "A4", 0, 0.02, 880)]
    [InlineData("""{ "Bend": 12, "BendTime": 0.1 }""", "A4", 0.5, 0.7, 440)]
    [InlineData("""{ "Vibrato": 12, "VibratoRate": 0.5 }""", "A4", 0.49, 0.51, 880)]
    public void PitchMoves(string layer, string words, double from, double to, double hertz) =>
        Assert.InRange(Load($$"""{ "Layers": {{layer}} }""", words).Heard().Between(from, to).CentsOff(hertz), -5, 5);

    // Unshaped, the overtones of a saw fall by 6 decibels an octave.
    [Theory]
    [InlineData(""" "Filter": "Low", "Cutoff": 220 """, "A2", 110, 880, 38)]
    [InlineData(""" "Filter": "High", "Cutoff": 880 """, "A2", 880, 110, 12)]
    [InlineData(""" "Filter": "Band", "Cutoff": 880, "Resonance": 8 """, "A2", 880, 440, 12)]
    [InlineData("", "A2:i", 2750, 990, 3)]
    [InlineData("", "A2:a", 990, 330, 6)]
    public void FiltersAndVowelsShapeTheOvertones(string filter, string words, double strong, double weak, double decibels)
    {
        float[] samples = Load($$"""{ "Layers": { "Wave": "Saw", {{filter}} } }""", words).Heard();

        // From 110 to 880 hertz is three octaves, 18 decibels in a bare saw, so the low filter has
        // to add at least 20 to reach 38.
        Assert.InRange(20 * Math.Log10(samples.StrengthOf(strong) / samples.StrengthOf(weak)), decibels, decibels + 12);
    }

    [Fact]
    public void SwingDelaysOnlyTheNotesBetweenTheBeats()
    {
        float[] samples = Load("""{ "Layers": { "Decay": 0.1 } }""", "A4,A4 A4", """ "Swing": 0.2, """).Heard();

        // The second note would begin at 0.5 seconds; swing moves it into window 6, while the
        // notes on the beats stay in 0 and 10.
        IEnumerable<int> sounding = Enumerable.Range(0, 11).Where(tenth => samples.Between(tenth / 10.0, tenth / 10.0 + 0.1).Peak() > 0.1f);
        Assert.Equal([0, 6, 10], sounding);
    }

    [Fact]
    public void MusicRunsIntoItsOwnBeginningWithoutAClick()
    {
        // Four beats at tempo 240 last one second. G4 starts at 0.75 and rings past the end, so
        // its tail must be heard at the start of the left channel. The two beats of A5 are played
        // twice to fill the loop.
        AddFile("test/loop.music", """
            { "Tempo": 240, "Room": 1, "Tracks": [
                { "Instrument": { "Layers": { "Attack": 0.05, "Decay": 3 } }, "Step": 1, "Pan": -1, "Notes": ". . . G4" },
                { "Instrument": { "Layers": { "Attack": 0.02, "Decay": 0.1 } }, "Step": 1, "Pan": 1, "Notes": "A5 ." } ] }
            """);
        AudioClip music = Content.Load<AudioClip>("test/loop")!;
        float[] left = [.. music.Heard().Where((_, i) => i % 2 == 0)], right = [.. music.Heard().Where((_, i) => i % 2 == 1)];

        Assert.Equal((1f, 2), (music.Length, music.Channels));
        Assert.True(left.Between(0, 0.1).Peak() > 0.1f);
        // Played twice in a row, the seam lies in the middle. A sine of peak p and frequency f
        // moves at most p * tau * f / rate between two samples, so a larger step would be a click.
        Assert.True(((float[])[.. left, .. left]).GreatestStep() < 1.1f * left.Peak() * MathF.Tau * 392 / AudioClip.SampleRate);
        Assert.True(right.StrengthOf(392) < 0.001);
        Assert.Equal(right.Between(0, 0.5).Loudness(), right.Between(0.5, 1).Loudness(), tolerance: 0.1);
        Assert.InRange(right.Between(0.2, 0.4).Loudness() - right.Between(0, 0.1).Loudness(), -40, -10);
    }

    [Fact]
    public void ATrackThatDoesNotFitItsLoopIsAMistake()
    {
        // Without a Step a word lasts half a beat: the first track sets a loop of 4 beats, and 1.5
        // does not go into 4 a whole number of times.
        AddFile("test/loop.music", $$"""{ "Tracks": [{ "Instrument": {{Sine}}, "Notes": "x*8" }, { "Instrument": {{Sine}}, "Notes": "x*3" }] }""");
        Content.Load<AudioClip>("test/loop");

        ExpectError("test/loop.music: Tracks[1].Notes: 1.5 beats do not fill a loop of 4");
    }

    [Fact]
    public void AChangedInstrumentChangesTheClipsThatUseIt()
    {
        AddFile("test/bar.instrument", """{ "Layers": { "Attack": 0, "Decay": 1 } }""");
        Composition clip = Load("\"test/bar\"", "A4");
        Assert.Equal((1f, 1.0), (clip.Length, SecondsHeard()));

        AddFile("test/bar.instrument", """{ "Layers": { "Attack": 0, "Decay": 2 } }""");

        Assert.Equal((2f, 2.0), (clip.Length, SecondsHeard()));

        double SecondsHeard() => Math.Round((double)clip.Samples.Length / AudioClip.SampleRate, 1);
    }

    /// <summary>
    /// The fields go in front of Tracks, so they must end with a comma. A Step of 1 makes one word
    /// one beat.
    /// </summary>
    private Composition Load(string instrument, string words, string fields = "")
    {
        AddFile("test/clip.sound", $$"""{ {{fields}} "Tracks": { "Instrument": {{instrument}}, "Step": 1, "Notes": "{{words}}" } }""");
        return Content.Load<Composition>("test/clip")!;
    }
}
