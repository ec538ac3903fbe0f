using System.Security.Cryptography;

namespace Zimbler.Data;

/// <summary>
/// A side file with the SHA-256 of the last copies that this device saved, newest first. It tells a damaged copy
/// from an intact one, and which of two saves came later, where the header cannot.
/// </summary>
internal sealed class SaveDigests
{
    private const int Capacity = 16;

    private readonly string m_Path;
    private List<string> m_Known = [];

    public SaveDigests(string fileName)
    {
        m_Path = fileName + ".digests";

        // The last line vouches for the others: a damaged list counts as none, and condemns nothing.
        if (DataFolder.ReadText(m_Path)?.Split('\n') is [.. var digests, string seal, ""] && seal == Seal(digests))
        {
            m_Known = [.. digests];
        }
    }

    public bool IsEmpty => m_Known.Count == 0;

    public static string Of(ReadOnlySpan<byte> copy) => Convert.ToHexStringLower(SHA256.HashData(copy));

    /// <summary>How many saves ago this copy was written; null when it is not one of ours.</summary>
    public int? AgeOf(string digest) => m_Known.IndexOf(digest) is var index and >= 0 ? index : null;

    /// <summary>Lists a copy before it is written, so that whichever of old and new survives a crash is known.</summary>
    public bool Announce(string digest)
    {
        List<string> digests = With(digest);
        return DataFolder.Replace(m_Path, string.Join('\n', [.. digests, Seal(digests), ""]));
    }

    public void ConfirmSaved(string digest) => m_Known = With(digest);

    /// <summary>Forgets what was announced after the loaded copy, so that failed saves never crowd it out.</summary>
    public void ConfirmLoaded(string digest)
    {
        m_Known.RemoveRange(0, AgeOf(digest) ?? 0);
        ConfirmSaved(digest);
    }

    private static string Seal(IEnumerable<string> digests) => Of(System.Text.Encoding.ASCII.GetBytes(string.Concat(digests)));

    private List<string> With(string digest) => [.. m_Known.Prepend(digest).Distinct().Take(Capacity)];
}
