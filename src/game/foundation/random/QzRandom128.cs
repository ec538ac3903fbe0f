using System.Buffers.Binary;
using System.Globalization;

namespace Zimbler.Foundation;

/// <summary>A xorshift generator, on signed integers, whose state can be exported and restored. Nothing in the game uses it.</summary>
public sealed class QzRandom128 : IQzRandom
{
    private int m_X = 123456789;
    private int m_Y = 362436069;
    private int m_Z = 521288629;
    private int m_W = 88675123;

    public int NextInt()
    {
        int t = m_X ^ (m_X << 11);
        (m_X, m_Y, m_Z) = (m_Y, m_Z, m_W);
        return m_W ^= (m_W >> 19) ^ t ^ (t >> 8);
    }

    /// <summary>The next value, most significant byte first.</summary>
    public byte[] NextAsBytes()
    {
        byte[] bytes = new byte[sizeof(int)];
        BinaryPrimitives.WriteInt32BigEndian(bytes, NextInt());
        return bytes;
    }

    public string ExportSeedHash() => $"{m_X:x8}{m_Y:x8}{m_Z:x8}{m_W:x8}";

    public void ReSeed(string hexhash)
    {
        if (hexhash.Length != 32)
        {
            throw new SeedNotAcceptableException("Seed hash must be 32 hex characters exactly");
        }

        ReSeed([.. hexhash.Chunk(8).Select(group => int.Parse(group.AsSpan(), NumberStyles.AllowHexSpecifier))]);
    }

    public void ReSeed(int[] hash)
    {
        if (hash.Length != 4)
        {
            throw new SeedNotAcceptableException("Seed hash must be 4 ints exactly");
        }

        if (hash is [0, 0, 0, 0])
        {
            throw new SeedNotAcceptableException("Seed hash must be non zero");
        }

        m_X = hash[0];
        m_Y = hash[1];
        m_Z = hash[2];
        m_W = hash[3];
    }

    /// <summary>A seed from which the generator cannot run.</summary>
    public sealed class SeedNotAcceptableException(string message) : Exception(message);
}
