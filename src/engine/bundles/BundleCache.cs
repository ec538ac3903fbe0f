/*
 * Stores packed archives under names made of two digests, one of the address and one of the
 * version, so the first half alone finds whatever is kept for an address. Read looks up one pair
 * and unpacks it, while Store writes an archive and then clears that address's other versions.
 * File access goes through DataFolder.
 */
using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>Downloaded bundles in the data folder, one version of each address. No server has a say in a file's name.</summary>
public static class BundleCache
{
    public const string Folder = "bundles";

    public static bool Holds(string url, string version) => DataFolder.Exists(FileOf(url, version));

    public static void Clear() => DeleteWhere(_ => true);

    /// <summary>A file that has been damaged since is thrown away.</summary>
    internal static Dictionary<string, string>? Read(string url, string version)
    {
        string file = FileOf(url, version);
        Dictionary<string, string>? files = DataFolder.ReadBytes(file) is { } bytes ? BundleArchive.Read(bytes) : null;
        // A missing file also gives null, so only one that exists yet won't unpack is deleted; the
        // next lookup then simply misses.
        if (files == null && DataFolder.Exists(file))
        {
            DataFolder.Delete(file);
        }

        return files;
    }

    internal static void Store(string url, string version, byte[] archive)
    {
        string file = FileOf(url, version);
        // If the write fails, the older versions stay.
        if (DataFolder.Replace(file, archive))
        {
            DeleteWhere(other => other != file && other.StartsWith(PrefixOf(url), StringComparison.Ordinal));
        }
    }

    private static void DeleteWhere(Func<string, bool> isObsolete)
    {
        foreach (string file in DataFolder.List(Folder).Where(isObsolete))
        {
            DataFolder.Delete(file);
        }
    }

    private static string FileOf(string url, string version) => PrefixOf(url) + Digest(version);

    private static string PrefixOf(string url) => $"{Folder}/{Digest(url)}-";

    /// <summary>
    /// Sixteen bytes of the hash become 32 hex digits.
    /// </summary>
    private static string Digest(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)), 0, 16);
}
