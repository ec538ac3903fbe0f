using System.Security.Cryptography;

namespace Zimbler.Data;

/// <summary>
/// A side file with the SHA-256 of the last copies that this device saved, newest first. It tells a damaged copy
/// from an intact one, and which of two saves came later, where the header cannot.
/// </summary>
internal sealed class SaveDigests
{
    private const int Capacity = 16;

    private readonly TwinFile m_File;
    private List<string> m_Known;

    public SaveDigests(string fileName)
    {
        // A list that is damaged, another file's or another device's counts as none, and condemns nothing.
        m_File = new TwinFile(World.Doors.DataFolder, fileName + ".digests", Device.UniqueId);
        m_Known = [.. m_File.Read()?.Split('\n') ?? []];
    }

    public bool IsEmpty => m_Known.Count == 0;

    public static string Of(ReadOnlySpan<byte> copy) => Convert.ToHexStringLower(SHA256.HashData(copy));

    /// <summary>How many saves ago this copy was written; null when it is not one of ours.</summary>
    public int? AgeOf(string digest) => m_Known.IndexOf(digest) is var index and >= 0 ? index : null;

    /// <summary>Lists a copy before it is written, so that whichever of old and new survives a crash is known.</summary>
    public bool Announce(string digest) => m_File.Write(string.Join('\n', With(digest)));

    public void ConfirmSaved(string digest) => m_Known = With(digest);

    /// <summary>Forgets what was announced after the loaded copy, so that failed saves never crowd it out.</summary>
    public void ConfirmLoaded(string digest)
    {
        m_Known.RemoveRange(0, AgeOf(digest) ?? 0);
        ConfirmSaved(digest);
    }

    /// <summary>What is saved after a start from nothing does not follow from the earlier saves, and must not pass for their successor.</summary>
    public void StartAfresh() => m_Known.Clear();

    private List<string> With(string digest) => [.. m_Known.Prepend(digest).Distinct().Take(Capacity)];
}
