using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>
/// A last line that vouches for a stored text. It shows damage, and a text that was stored for another subject;
/// it does not stop anyone who means to change the text.
/// </summary>
public static class Seal
{
    public static string Add(string subject, string text) =>
        $"{text}\n{Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes($"{subject}\n{text}")))}\n";

    /// <summary>The text, if it is what was sealed for this subject.</summary>
    public static string? Open(string subject, string? stored)
    {
        const int SealLength = (2 * SHA256.HashSizeInBytes) + 2;
        return stored is { Length: >= SealLength } && Add(subject, stored[..^SealLength]) == stored ? stored[..^SealLength] : null;
    }
}
