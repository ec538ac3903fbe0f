/*
 * Measures how the shipped sounds come out: whether they are loud enough, end without a click,
 * match each other in loudness and keep to a scale. Most tests render clips to samples with Heard;
 * the one for the scale reads the notes instead. ClipsBelow finds clips by their files, while
 * NamedSound lists those that content refers to.
 */
namespace Tests;

public sealed class ShippedSoundTests : WorldTest
{
    private const string MeantToJar = "themes/mossbell/belfry/sounds/false";

    [Fact]
    public void WhateverContentNamesIsPlayedLoudEnoughToBeHeard()
    {
        List<NamedSound> named = NamedSound.All();

        // Assert.All passes on an empty list, so the count is checked first.
        Assert.InRange(named.Select(sound => sound.Clip).Distinct().Count(), 250, 1000);
        Assert.All(named, sound => Assert.True(sound.Silencers.Length == 0, $"{sound.Where} is silent: {string.Join(", ", sound.Silencers)}"));
        // Clips without a path have no file for ClipsBelow to find, so their level is checked
        // here.
        Assert.All(named.Where(sound => sound.Clip.Path == null), sound => Assert.InRange(sound.Clip.Heard().Peak(), 0.05f, 1f));
    }

    [Fact]
    public void EveryClipIsHeardAndHasNoClickAtItsEnds()
    {
        Assert.All(ClipsBelow(""), clip =>
        {
            // Samples of the channels alternate, and only the first channel is kept.
            float[] samples = [.. clip.Heard().Where((_, i) => i % clip.Channels == 0)];
            // A loop's end runs into its start, so the jump between them counts; other clips start
            // from silence and end in it. With ends of 0.2 and 0.21, a loop has a seam of 0.01 and
            // any other clip 0.41.
            float seam = clip.Loop ? MathF.Abs(samples[0] - samples[^1]) : MathF.Abs(samples[0]) + MathF.Abs(samples[^1]);

            Assert.InRange(samples.Loudness(), -55, -12);
            // A loop may jump 1.5 times as far as the greatest step in its last 200 samples: a
            // step of 0.02 allows 0.03. Other clips get 0.001.
            Assert.InRange(seam, 0, MathF.Max(0.001f, clip.Loop ? 1.5f * samples[^200..].GreatestStep() : 0f));
        });
    }

    [Theory]
    [InlineData(-21.5, "themes/mossbell/sounds/level", "themes/cinderglass/sounds/level", "themes/lantern-deep/sounds/level", "events/king/chase")]
    [InlineData(-22.5, "ship/sounds/home", "map/sounds/galaxy", "events/admirer/waltz", "events/soup/carol")]
    [InlineData(-23, "ship/guests/marshal/tune", "ship/guests/dj/tune", "ship/guests/king/tune")]
    public void MusicForOnePlaceIsEquallyLoudWhateverItsPeak(double expected, params string[] pieces) => Assert.All(pieces, piece =>
    {
        float[] samples = Content.Load<Composition>(piece)!.Heard();
        // Even samples are one side and odd ones the other, which takes two channels for granted.
        // Each side is measured alone before averaging.
        float[][] sides = [.. new[] { 0, 1 }.Select(side => samples.Where((_, i) => i % 2 == side).ToArray())];

        Assert.Equal(expected, sides.Average(side => side.SeemingLoudness()), tolerance: 1.5);
    });

    [Theory]
    [InlineData("themes/mossbell/")]
    [InlineData("themes/lantern-deep/")]
    [InlineData("hero/")]
    [InlineData("ui/")]
    [InlineData("sound/beam/")]
    public void WhatIsHeardOnThePentatonicPlanetsKeepsToTheirScale(string folder)
    {
        // C major and A minor pentatonic have the same notes.
        int[] pentatonic = [0, 2, 4, 7, 9];
        Composition[] clips = Array.FindAll(ClipsBelow(folder), clip => clip.Path != MeantToJar);

        // A folder without clips would otherwise pass unnoticed.
        Assert.NotEmpty(clips);
        // The remainder drops the octave: key 67 gives 7 and passes, 66 gives 6 and fails.
        Assert.All(clips, clip => Assert.DoesNotContain(clip.Notes, note => !pentatonic.Contains(note.EndKey % 12)));
    }

    /// <summary>
    /// The extension is cut off because Content.Load is given paths without one.
    /// </summary>
    private static Composition[] ClipsBelow(string folder) =>
    [
        .. Content.Files
            .Where(file => file.StartsWith(folder, StringComparison.Ordinal) && Path.GetExtension(file) is ".sound" or ".music")
            .Select(file => Content.Load<Composition>(Path.ChangeExtension(file, null))!),
    ];
}
