/*
 * Reads, hashes and XORs text and files; the XOR methods undo themselves when run again with the
 * same key.
 */
using System.Security.Cryptography;
using System.Text;

namespace Zimbler.Foundation;

// Paths are those of the data folder. The hashes and the XOR tell things apart and blur them; they protect nothing.
public static partial class QzUtils
{
    public static string? LoadStringFromResource(string resourcePath) => Resources.LoadText(resourcePath);

    public static string ReadTextFile(string fileName)
    {
        if (!DataFolder.Exists(fileName))
        {
            Logger.Info("Filed to load file, unable to locate file: " + fileName);
        }

        // A missing file is only logged and reads as empty text.
        return DataFolder.ReadText(fileName) ?? "";
    }

    /// <summary>
    /// ASCII turns every other character into a question mark, so texts that differ only there hash
    /// alike. The digits are upper case, those of GenerateChecksum lower case.
    /// </summary>
    public static string HashString(string text) => Convert.ToHexString(MD5.HashData(Encoding.ASCII.GetBytes(text)));

    public static string GenerateChecksum(string path)
    {
        Logger.Info("Generating Checksum for file: " + path);
        return Convert.ToHexStringLower(MD5.HashData(DataFolder.ReadBytes(path) ?? throw new FileNotFoundException(null, path)));
    }

    public static string XORString(string text, int key) => string.Concat(text.Select(character => (char)(character ^ key)));

    /// <summary>
    /// The cast keeps the low eight bits of the key, so 256 changes nothing.
    /// </summary>
    public static byte[] XORBytes(byte[] bytes, int key) => Array.ConvertAll(bytes, value => (byte)(value ^ key));

    public static void XORFile(string fileName, int key) => XORFile(fileName, fileName, key);

    /// <summary>
    /// Does nothing, and leaves the target alone, when the source cannot be read.
    /// </summary>
    public static void XORFile(string from, string to, int key)
    {
        if (DataFolder.ReadBytes(from) is { } bytes)
        {
            DataFolder.Replace(to, XORBytes(bytes, key));
        }
    }
}
