using System.Security.Cryptography;
using System.Text;

namespace Zimbler.Data;

/// <summary>Enciphers a whole copy with a key that is bound to this device. It keeps the curious out, no more.</summary>
public sealed class Encryption(string keyWord, string ivWord, Encryption.Method method) : Preprocessor
{
    private const int BlockBytes = 8;

    private readonly byte[] m_Key = Fit(keyWord, method == Method.TripleDES ? 3 * BlockBytes : BlockBytes);
    private readonly byte[] m_IV = Fit(ivWord, BlockBytes);

    public enum Method
    {
        DES,
        TripleDES,
    }

    /// <summary>Enciphers into a writable stream. A read-only one is deciphered whole; if that fails, it holds no bytes.</summary>
    public override Stream Data
    {
        set
        {
            using SymmetricAlgorithm cipher = method == Method.TripleDES ? TripleDES.Create() : DES.Create();
            cipher.Key = m_Key;
            cipher.IV = m_IV;
            base.Data = value.CanWrite
                ? new CryptoStream(value, cipher.CreateEncryptor(), CryptoStreamMode.Write)
                : new MemoryStream(Decipher(cipher, value), writable: false);
        }
    }

    private static byte[] Fit(string word, int length) =>
        Encoding.ASCII.GetBytes((word + Device.UniqueId).PadRight(length, '#')[..length]);

    private byte[] Decipher(SymmetricAlgorithm cipher, Stream source)
    {
        try
        {
            return cipher.DecryptCbc(source.ReadAllAndClose(), m_IV);
        }
        catch (CryptographicException)
        {
            return [];
        }
    }
}
