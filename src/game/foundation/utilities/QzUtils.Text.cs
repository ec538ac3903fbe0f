/*
 * Reshapes names and sentences for display and reads colours from hexadecimal text. Both colour
 * readers share HexChannels, which returns three or four bytes in the order written; the readers
 * differ only in where they look for alpha, and a missing alpha means opaque.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Zimbler.Foundation;

public static partial class QzUtils
{
    /// <summary>"MaxSpeed2" becomes "Max Speed 2".</summary>
    public static string CamelCaseSplitToString(string text) =>
        string.Concat(text.Select((c, i) => i > 0 && c == char.ToUpperInvariant(c) ? " " + c : $"{c}"));

    /// <summary>Lower case, except for the first letter of each sentence.</summary>
    [return: NotNullIfNotNull(nameof(text))]
    public static string? CapitalizeText(string? text) => text == null
        ? null
        : string.Join('.', text.Trim().ToLowerInvariant().Split('.').Select(sentence =>
            sentence[..^sentence.TrimStart().Length] + CapitalizeFirst(sentence.TrimStart())));

    /// <summary>
    /// Null and empty text go back as they are, since there is no first letter to read.
    /// </summary>
    [return: NotNullIfNotNull(nameof(word))]
    public static string? CapitalizeFirst(string? word) => string.IsNullOrEmpty(word) ? word : char.ToUpperInvariant(word[0]) + word[1..];

    /// <summary>
    /// Double spaces inside give empty words, which CapitalizeFirst returns unchanged, so the
    /// spacing survives.
    /// </summary>
    public static string CapitalizeNames(string names) => string.Join(' ', names.TrimStart(' ').Split(' ').Select(CapitalizeFirst));

    /// <summary>
    /// Without alpha, b borrows the alpha of a, so only the colour channels can differ.
    /// </summary>
    public static bool ColourCompare(Colour a, Colour b, bool includeAlpha) => a == (includeAlpha ? b : b.WithAlpha(a.A));

    public static Colour InvertColour(Colour colour) => new(1f - colour.R, 1f - colour.G, 1f - colour.B, colour.A);

    /// <summary>In the short forms a digit is the whole byte: F is 15 of 255.</summary>
    public static Colour RGBAHexToColor(string hex)
    {
        byte[] c = HexChannels(hex);
        return new Colour32(c[0], c[1], c[2], c.Length == 4 ? c[3] : byte.MaxValue);
    }

    /// <inheritdoc cref="RGBAHexToColor"/>
    public static Colour ARGBHexToColor(string hex)
    {
        byte[] c = HexChannels(hex);
        // Counted from the end, because the colour is the last three bytes whether or not alpha
        // comes before it.
        return new Colour32(c[^3], c[^2], c[^1], c.Length == 4 ? c[0] : byte.MaxValue);
    }

    private static byte[] HexChannels(string hex)
    {
        hex = hex.TrimStart('#');
        int digits = hex.Length switch
        {
            3 or 4 => 1,
            6 or 8 => 2,
            _ => throw new ArgumentException("Provided hex string did not match any valid length, hex strings must be either "
                + "3,4,6 or 8 digits long not including the optional # prefix"),
        };
        // FF8000 splits into FF, 80 and 00, giving 255, 128 and 0. A character that is not a hex
        // digit throws FormatException.
        return [.. hex.Chunk(digits).Select(channel => byte.Parse(channel.AsSpan(), NumberStyles.AllowHexSpecifier))];
    }
}
