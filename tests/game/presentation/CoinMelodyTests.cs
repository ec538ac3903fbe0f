/*
 * Plays coin pickups into a recorded tape and checks what is heard: melody notes, the plain coin
 * sound and its climbing scale. The constructor copies the audio objects into the world, makes the
 * coin manager and then lets the tape follow each step. Tests that need notes analyse the tape by
 * frequency, and the others read the names or rates of the playing sources. The theme tests load a
 * theme before they ask for melodies or scales.
 */
namespace Tests;

public sealed class CoinMelodyTests : WorldTest
{
    /// <summary>
    /// Seconds between two coins. CollectGroup also uses it to run the clock, so coin n falls n
    /// times 0.6 s after the first of its group.
    /// </summary>
    private const float Bar = 0.6f;
    /// <summary>
    /// The frequency heard at a pitch fraction of 1, which the fraction of each expected note
    /// scales.
    /// </summary>
    private const double Pluck = 523.25;
    private const string Melody = "themes/mossbell/melodies/stepping_stones";

    private readonly SoundTape m_Tape = new();
    private readonly CoinSoundManager m_Coins;

    public CoinMelodyTests()
    {
        Content.Load<SceneObject>("scenes/parts/audio")!.Copy();
        Spawn<AudioListener>();
        m_Coins = MakeObject<CoinSoundManager>($$""" "m_Melody": "{{Melody}}", "m_DefaultSound": { "m_Clip": "themes/common/pickups/sounds/coin" } """);
        // The new objects take their first step before the tape begins, so the first coin of a
        // test lies at time zero of the tape.
        Step();
        m_Tape.Follow();
        Stepped += m_Tape.Follow;
    }

    private static IEnumerable<string> Sounding
    {
        get
        {
            List<AudioSource> sources = [];
            AudioPoolManager.Instance.GetComponentsInChildren(sources);
            return sources.Where(source => source.IsPlaying).Select(source => source.Clip!.Name);
        }
    }

    [Fact]
    public void SevenCoinsPlayAPhraseWithItsAnswerAndTheNextSevenTheNextPart()
    {
        CollectGroup();
        CollectGroup();

        // The bars count from the first coin. The notes from bar 7 to 7.5 come without a coin, as
        // the answer, and the second group starts at bar 9 because CollectGroup lasts 7 + 2 bars.
        float[] heard = Hearing.Left(m_Tape.Frames);
        (float Bars, string Note)[] score =
        [
            (0, "C3"), (1, "D3"), (2, "E3"), (3, "G3"), (4, "E3"), (4.5f, "G3"), (5, "A3"), (6, "C4"), (7, "E4"), (7.25f, "D4"), (7.5f, "C4"),
            (9, "D3"), (10, "E3"), (11, "G3"), (12, "A3"), (13, "G3"), (14, "C4"), (15, "D4"), (16, "G3"), (16.25f, "A3"), (16.5f, "C4"),
        ];
        Assert.All(score, note =>
        {
            // The G3 at bar 4.5 is due at 2.7 s, so its strength is measured from 2.74 to 2.84 s.
            double time = note.Bars * Bar, hertz = Pluck * PitchConverter.PitchToFraction(Enum.Parse<MusicalNotes.Pitch>(note.Note));
            double strength = heard.Between(time + 0.04, time + 0.14).StrengthOf(hertz);
            Assert.True(strength > 0.02, $"{note} has a strength of {strength}.");
            // The tenth of a second before a note must hold less than half its strength, or a note
            // played too soon would pass. The note at time 0 has nothing before it to measure.
            Assert.True(time == 0 || heard.Between(time - 0.1, time).StrengthOf(hertz) < strength / 2, $"{note} is early.");
        });
        Assert.InRange(heard.Peak(), 0.1f, 0.95f);
    }

    [Fact]
    public void WithTheEffectsOffTheTapeStaysEmpty()
    {
        AudioControllerNew.Instance.VolumeSfx = 0;
        AudioControllerNew.Instance.SaveSoundVolumes();
        CollectGroup();
        Assert.InRange(Hearing.Left(m_Tape.Frames).Peak(), 0f, 0.0005f);
    }

    /// <summary>
    /// Index 2 lies within the group of 30 and gets the plain sound because it is out of order. The
    /// indices -1 and 20 get it although they are in order.
    /// </summary>
    [Theory]
    [InlineData(-1, true)]
    [InlineData(2, false)]
    [InlineData(20, true)]
    public void ACoinThatIsAloneOrOutOfOrderOrBeyondAllVoicesPlaysThePlainSound(int index, bool inOrder)
    {
        m_Coins.OnPickUp(index, 30, inOrder, Bar);
        Step();
        Assert.Equal(["coin"], Sounding);
    }

    [Fact]
    public void TheCoinsOfARingSoundAsOneAndTheNextCoinSoundsAgain()
    {
        // No step lies between the six pickups, so they fall into one frame and share one voice.
        // The pickup after the step gets a voice of its own while the first still sounds.
        for (int coin = 0; coin < 6; coin++)
        {
            m_Coins.OnPickUp(-1, 0, nextInSequence: false, Bar);
        }

        Step();
        Assert.Equal(["coin"], Sounding);

        m_Coins.OnPickUp(-1, 0, nextInSequence: false, Bar);
        Step();
        Assert.Equal(["coin", "coin"], Sounding);
    }

    [Theory]
    [InlineData("Theme_Mossbell", "C3 D3 E3 G3 A3 C4 G3 A3 C4")]
    [InlineData("Theme_Cinderglass", "D3 E3 G3 A3 B3 D4 A3 B3 D4")]
    [InlineData("Theme_LanternDeep", "A2 C3 D3 E3 G3 A3 E3 G3 A3")]
    public void ARowOfPlainCoinsClimbsThePlanetsScaleAndTheNextRowBeginsBelow(string theme, string notes)
    {
        ThemeManager.Instance.LoadTheme(theme);
        m_Coins.PickMelody();
        float[] scale = [.. notes.Split(' ').Select(note => PitchConverter.PitchToFraction(Enum.Parse<MusicalNotes.Pitch>(note)))];
        // The coins are picked up in turn as the array is filled, 0.3 s apart, which keeps the row
        // going. A gap of 0.7 s ends it, and the next coin starts again on the first note.
        float[] row = [.. scale.Select(_ => PitchOfAPlainCoin(after: 0.3f))];

        Assert.Equal(scale, row);
        Assert.Equal(scale[0], PitchOfAPlainCoin(after: 0.7f));
    }

    [Theory]
    [InlineData("Theme_Mossbell", 4, "C")]
    [InlineData("Theme_Cinderglass", 4, "D")]
    [InlineData("Theme_LanternDeep", 4, "A")]
    [InlineData("Theme_Drift", 4, "C")]
    public void EveryPhraseOfAPlanetComesHomeInAllItsVoicesForItCanBeTheLastThatIsHeard(string theme, int plainMelodies, string home)
    {
        ThemeManager.Instance.LoadTheme(theme);
        CoinMelody[] plain = Melodies(eMelodyTypes.Default), bright = Melodies(eMelodyTypes.CoinMultiplier);

        Assert.Equal(plainMelodies, plain.Length);
        Assert.Empty(plain.Intersect(bright));
        Assert.All(plain.Concat(bright), melody => Assert.All(Enumerable.Range(0, melody.PartCount).SelectMany(part => melody[part]), voice =>
        {
            CoinSoundClip.Note[] notes = [.. Enumerable.Range(0, voice.NumberOfBeats).SelectMany(beat => voice.GetCoinSoundClip(beat, Bar).m_Notes)];
            Assert.Equal(8, voice.NumberOfBeats);
            // The last character of the pitch name is its octave, so C4 and C3 both count as C.
            Assert.Equal(home, notes[^1].Pitch.ToString()[..^1]);
            // A higher pitch plays faster and ends sooner: at a fraction of 2 a clip lasts half
            // its length. The limit of 0.55 s keeps each note shorter than a bar of 0.6 s.
            Assert.All(notes, note => Assert.InRange(note.Clip!.Length / PitchConverter.PitchToFraction(note.Pitch), 0f, 0.55f));
        }));
    }

    /// <summary>
    /// The choice varies from call to call, so thirty calls are made to collect the different
    /// melodies.
    /// </summary>
    private static CoinMelody[] Melodies(eMelodyTypes type) =>
        [.. Enumerable.Range(0, 30).Select(_ => ThemeManager.Instance.FindCoinMelody(type)!).Distinct()];

    private float PitchOfAPlainCoin(float after)
    {
        // Time runs before the pickup, not after it, so the newest voice, the last in the list, is
        // the coin's own.
        Run(after);
        m_Coins.OnPickUp(-1, 0, nextInSequence: false, Bar);
        return Audio.Voices[^1].Rate;
    }

    private void CollectGroup()
    {
        for (int coin = 0; coin < 7; coin++)
        {
            m_Coins.OnPickUp(coin, 7, nextInSequence: true, Bar);
            Run(Bar);
        }

        Run(2 * Bar);
    }
}
