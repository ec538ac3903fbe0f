using System.Text.RegularExpressions;

namespace Tests;

/// <summary>Bytes as people write them.</summary>
internal static class Hex
{
    /// <summary>Blanks mean nothing, "#" starts a remark, "00*8" is eight zero bytes and 'text' is its ASCII bytes.</summary>
    public static byte[] Bytes(string text)
    {
        text = Regex.Replace(text, "#.*", "");
        text = Regex.Replace(text, "'(.*?)'", match => Convert.ToHexString(System.Text.Encoding.ASCII.GetBytes(match.Groups[1].Value)));
        text = Regex.Replace(text, @"(\w+)\*(\d+)", match => string.Concat(Enumerable.Repeat(match.Groups[1].Value, int.Parse(match.Groups[2].Value))));
        return Convert.FromHexString(Regex.Replace(text, @"\s", ""));
    }
}
