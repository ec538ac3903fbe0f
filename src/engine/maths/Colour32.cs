namespace Engine;

/// <summary>A colour in four bytes, laid out as the graphics card reads it.</summary>
public record struct Colour32(byte R, byte G, byte B, byte A = 255)
{
    public static implicit operator Colour(Colour32 c) => new(c.R / 255f, c.G / 255f, c.B / 255f, c.A / 255f);

    public static implicit operator Colour32(Colour c) => new(ToByte(c.R), ToByte(c.G), ToByte(c.B), ToByte(c.A));

    private static byte ToByte(float channel) => (byte)Maths.RoundToInt(Maths.Clamp01(channel) * 255f);
}
