namespace Zimbler.Foundation;

/// <summary>Colours as hexadecimal text without a prefix. Nothing in the game uses it.</summary>
public static class Color_Extensions
{
    /// <summary>Reads RRGGBB or RRGGBBAA. Any other length is an error and gives black.</summary>
    public static Colour FromHex(string colour)
    {
        if (colour.Length is not (6 or 8))
        {
            Logger.Error("Invalid hex string " + colour);
            return new Colour(0f, 0f, 0f, 1f);
        }

        float Channel(int at) => (16 * HexToInt(colour[at]) + HexToInt(colour[at + 1])) / 255f;
        return new Colour(Channel(0), Channel(2), Channel(4), colour.Length == 8 ? Channel(6) : 1f);
    }

    public static string RGBToHex(this Colour colour) => $"{ToByte(colour.R):X2}{ToByte(colour.G):X2}{ToByte(colour.B):X2}";

    private static int ToByte(float channel) => Maths.RoundToInt(Maths.Clamp01(channel) * 255f);

    private static int HexToInt(char hexChar)
    {
        int digit = "0123456789ABCDEF".IndexOf(char.ToUpperInvariant(hexChar));
        if (digit < 0)
        {
            Logger.Info("Invalid HEX char " + hexChar);
        }

        return Math.Max(digit, 0);
    }
}
