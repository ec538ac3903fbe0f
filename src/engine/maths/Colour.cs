/*
 * Holds a colour as four floats and computes by way of Vector4, so products and blends treat alpha
 * like the other channels. Channels are not clamped here; that happens on conversion to Colour32.
 * Parsed text takes the opposite way, from bytes through Colour32 to floats.
 */
using System.Globalization;

namespace Engine;

/// <summary>Red, green, blue and alpha from 0 to 1.</summary>
public record struct Colour(float R, float G, float B, float A = 1f)
{
    public static Colour White => new(1f, 1f, 1f);

    public static Colour Black => new(0f, 0f, 0f);

    public static Colour Clear => default;

    /// <summary>Magenta, which marks what could not be loaded.</summary>
    public static Colour StandIn => new(1f, 0f, 1f);

    public static Colour operator *(Colour a, Colour b) => FromVector(a.ToVector() * b.ToVector());

    public static Colour FromVector(Vector4 rgba) => new(rgba.X, rgba.Y, rgba.Z, rgba.W);

    public static Colour Lerp(Colour from, Colour to, float t) => FromVector(Vector4.Lerp(from.ToVector(), to.ToVector(), Maths.Clamp01(t)));

    /// <summary>Reads "#RRGGBB" or "#RRGGBBAA".</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Colour colour)
    {
        colour = default;
        if (text.Length is not (7 or 9) || text[0] != '#' || !uint.TryParse(text[1..], NumberStyles.AllowHexSpecifier, null, out uint bits))
        {
            return false;
        }

        // Six digits move up to make room for an opaque alpha: "#FF8000" becomes 0xFF8000FF, so
        // both lengths are unpacked alike.
        bits = text.Length == 7 ? bits << 8 | 0xFF : bits;
        colour = new Colour32((byte)(bits >> 24), (byte)(bits >> 16), (byte)(bits >> 8), (byte)bits);
        return true;
    }

    public readonly Colour WithAlpha(float alpha) => new(R, G, B, alpha);

    public readonly Vector4 ToVector() => new(R, G, B, A);
}
