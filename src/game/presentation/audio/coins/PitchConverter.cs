/*
 * Keeps a table of 72 playback rates, twelve ratios for each of six octaves, in the order of
 * MusicalNotes.Pitch, so that a note's number plus a transposition in semitones is its index.
 */
namespace Zimbler.Presentation;

/// <summary>Turns notes into playback rates, in a tuning of pure fifths.</summary>
public static class PitchConverter
{
    public const float C = 1f;
    public const float C_Sharp = 256f / 243;
    public const float D = 9f / 8;
    public const float D_Sharp = 32f / 27;
    public const float E = 81f / 64;
    public const float F = 4f / 3;
    public const float G_Flat = 1024f / 729;
    public const float G = 3f / 2;
    public const float G_Sharp = 128f / 81;
    public const float A = 27f / 16;
    public const float A_Sharp = 16f / 9;
    public const float B = 243f / 128;

    /// <summary>
    /// The octave must stay the outer loop to match the enum. C3 is 24 and gives 1; transposed by 7
    /// it reads index 31, G, and gives 1.5.
    /// </summary>
    private static readonly float[] NotePitches =
    [
        .. from octave in new[] { 0.25f, 0.5f, 1, 2, 4, 8 }
           from ratio in new[] { C, C_Sharp, D, D_Sharp, E, F, G_Flat, G, G_Sharp, A, A_Sharp, B }
           select ratio * octave,
    ];

    /// <summary>Beyond the six octaves it answers their ends.</summary>
    public static float PitchToFraction(MusicalNotes.Pitch pitch, int transpose = 0) =>
        NotePitches[Maths.Clamp((int)pitch + transpose, 0, NotePitches.Length - 1)];
}
