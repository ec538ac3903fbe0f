/*
 * Pins down the binary save format byte by byte, along with the checksum and the value cells that
 * saved classes use. The tests write objects or hand-made hex through BinarySerialiser and compare
 * bytes, fields and the returned success flag. Hex data starts with the three version bytes of the
 * outer class, followed by its saved fields without names, so the order and the width of fields
 * are part of the format. Kinds covers the range of stored types, Evolved has a layout that
 * changed over three versions, and Holder wraps a single value.
 */
namespace Tests;

public sealed class SerialiserTests
{
    private enum Mood
    {
        Calm,
        /// <summary>
        /// 258 is 0x0102, so the stored bytes 02 01 00 00 show both the byte order and the
        /// four-byte width, which a value below 256 would not.
        /// </summary>
        Wild = 258,
    }

    [Fact]
    public void CellsAreEqualByValueAndComparingMakesNoNewOne()
    {
        (Variable<int> ready, Variable<int> charging, Variable<long> time) = (-1, -1, 0);
        (Variable<string> name, Variable<string> same) = ("aa", new string('a', 2));
        // The second "aa" is built at run time and is a separate object, so the two names match
        // only if they are compared by value.
        Assert.True(ready.Equals(charging) && ready.GetHashCode() == charging.GetHashCode() && name == same && name != "b");
        bool Compare() => ready == charging && !(ready != charging) && ready == -1 && 0 != ready && time == 0;
        // This first call also gets one-time allocations out of the way, so that the measured call
        // below counts only its own.
        Assert.True(Compare());

        long before = GC.GetAllocatedBytesForCurrentThread();
        Compare();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    [Fact]
    public void TheChecksumRestartsAtEveryChunkThatFindsItAtZero()
    {
        // Each byte gives sum * 32 + value, starting from 5381: 172289 after 'a', 5513346 after
        // 'b' and 176427171 after 'c'.
        var text = new CRC();
        text.Add("abc"u8);
        Assert.Equal(new CRC(176427171, 3), text);

        var crc = new CRC();
        // Four zeros multiply 5381 by 32 four times, which leaves 1347420160 in 32 bits. Four more
        // push the remaining bits out, and the sum is 0.
        crc.Add(new byte[4]);
        Assert.Equal(new CRC(1347420160, 4), crc);
        crc.Add(new byte[4]);
        Assert.Equal(new CRC(0, 8), crc);
        // The sum was 0, so this chunk starts from 5381 again: 5381 * 32 + 7 = 172199. The length
        // keeps counting, to 9.
        crc.Add([7]);
        Assert.Equal(new CRC(172199, 9), crc);

        // An empty chunk restarts a zero sum as well, although it adds no length.
        var emptyText = new CRC(0, 8);
        emptyText.Add([]);
        Assert.Equal(new CRC(5381, 8), emptyText);
    }

    [Fact]
    public void EveryKindOfValueHasItsBytesAndComesBack()
    {
        var source = new Kinds
        {
            Flag = true,
            Small = 200,
            Letter = 'A',
            Number = -2,
            Share = 1.5f,
            Ticks = 1L << 40,
            Text = "é",
            Mood = Mood.Wild,
            Cell = 7,
            Array = [1, 2],
            List = [new() { First = 3, Third = 4 }],
            Map = { ["k"] = 5 },
            Inherited = 9,
        };
        // After the version come the fields of Kinds in declared order, then the inherited one.
        // Integers are little-endian, and text has its length in bytes before it, so "é" counts 2.
        // Arrays, lists and maps start with their count. The list's record has a version of its
        // own, 000003, and leaves out Second, which is deprecated from there on.
        byte[] expected = Hex.Bytes("""
            010203 01 c8 41 feffffff 0000c03f 0000000000010000 02000000c3a9 02010000 07000000
            02000000 01000000 02000000   01000000 000003 03 04   01000000 01000000 6b 0500000000000000   09
            """);

        Assert.Equal(expected, Write(source, out CRC written));

        var copy = new Kinds();
        var read = new CRC();
        Assert.True(new BinarySerialiser().Deserialise(copy, new MemoryStream(expected), out VersionAttribute version, read));
        Assert.Equal(expected, Write(copy, out _));
        // The checksum covers the version bytes too, so its length equals that of the whole data.
        Assert.Equal(("1.2.3", written, expected.Length), (version.ToString(), read, read.Length));
        // Cutting the data short at any point, from 0 bytes up to one less than all, must make the
        // read fail.
        Assert.All(Enumerable.Range(0, expected.Length), length => Assert.False(Read(new Kinds(), expected[..length])));
    }

    [Theory]
    [InlineData("000001 0a 0b", 10, 11, 99)]
    [InlineData("000002 0a 0b 0c", 10, 11, 12)]
    [InlineData("000003 0a 0c", 10, 99, 12)]
    public void AnOlderLayoutFillsOnlyTheFieldsItHad(string data, byte first, byte second, byte third)
    {
        var holder = new Holder<List<Evolved>>([]);

        // A current record follows the old one. Reading one byte too many or too few from the
        // first would shift the second, which must give 1 and 2 and keep 99 for Second.
        Assert.True(Read(holder, Hex.Bytes($"000001 02000000 {data} 000003 01 02")));

        Assert.Equal([(first, second, third), (1, 99, 2)], holder.Value.Select(record => (record.First, record.Second, record.Third)));
    }

    [Fact]
    public void ANewerLayoutIsRefusedAndNamedAsTheReason()
    {
        var serialiser = new BinarySerialiser();

        // The record claims version 0.0.4, while Evolved is at 0.0.3.
        Assert.False(serialiser.Deserialise(new Holder<Evolved>(new()), new MemoryStream(Hex.Bytes("000001 000004 010203")), out _, null));
        Assert.True(serialiser.MetNewerVersion);
    }

    [Fact]
    public void ReadingMergesOntoWhatIsThere()
    {
        Evolved kept = new();
        var list = new Holder<List<Evolved>>([kept, new() { First = 5 }]);
        var array = new Holder<byte[]>([1, 2, 3]);
        var map = new Holder<Dictionary<int, byte>>(new() { [1] = 1, [2] = 2 });

        // One stored record meets a list of two: the first object is filled in place and the
        // second is left alone. The array and the map below likewise keep what the data does not
        // mention.
        Assert.True(Read(list, Hex.Bytes("000001 01000000 000003 07 08")));
        Assert.True(Read(array, Hex.Bytes("000001 02000000 09 08")));
        Assert.True(Read(map, Hex.Bytes("000001 02000000 02000000 07 03000000 08")));

        Assert.Same(kept, list.Value[0]);
        Assert.Equal([7, 5], list.Value.Select(record => (int)record.First));
        Assert.Equal([9, 8, 3], array.Value);
        Assert.Equal(new() { [1] = 1, [2] = 7, [3] = 8 }, map.Value);
    }

    [Fact]
    public void WhatCannotBeStoredFailsWithoutThrowing()
    {
        // An array keeps its size, so four stored items do not fit into three.
        Assert.False(Read(new Holder<byte[]>(new byte[3]), Hex.Bytes("000001 04000000 01020304")));
        Assert.False(Read(new Holder<string>(""), Hex.Bytes("000001 ffffffff")));
        // The length claims 2147483647 bytes but one follows. The read must answer false instead
        // of throwing, and so must the list below with the same count.
        Assert.False(Read(new Holder<string>(""), Hex.Bytes("000001 ffffff7f 41")));
        Assert.False(Read(new Holder<List<int>>([]), Hex.Bytes("000001 ffffff7f 41")));
        Assert.False(Read(new Holder<List<int>?>(null), Hex.Bytes("000001 00000000")));
        Assert.False(Read(new Holder<List<string>>([]), Hex.Bytes("000001 01000000 00000000")));
        Assert.False(Read(new Holder<double>(0), Hex.Bytes("000001 0000000000000000")));
        Assert.All(
            new object[] { new Holder<string?>(null), new Holder<double>(1), new Holder<object>(new()) },
            holder => Assert.False(new BinarySerialiser().Serialise(holder, new(0, 0, 1), new MemoryStream(), null)));
        // The literal is an int, and a cell of long does not convert it.
        Assert.Throws<ArgumentException>(() => new Variable<long>(1).Set(1));
    }

    [Fact]
    public void ACustomSerialiserStoresItsType()
    {
        var serialiser = new BinarySerialiser();
        serialiser.AddCustomSerialiser(new DaysSerialiser());
        var stream = new MemoryStream();
        var copy = new Holder<TimeSpan>(default);

        Assert.True(serialiser.Serialise(new Holder<TimeSpan>(TimeSpan.FromDays(3)), new(0, 0, 1), stream, null));
        stream.Position = 0;
        Assert.True(serialiser.Deserialise(copy, stream, out _, null));

        Assert.Equal(Hex.Bytes("000001 03000000"), stream.ToArray());
        Assert.Equal(3, copy.Value.Days);
    }

    private static byte[] Write(Kinds source, out CRC crc)
    {
        var stream = new MemoryStream();
        // The version passed here matches the one on Kinds. The caller gets the same CRC object
        // that the serialiser adds to.
        Assert.True(new BinarySerialiser().Serialise(source, new(1, 2, 3), stream, crc = new CRC()));
        return stream.ToArray();
    }

    private static bool Read(object target, byte[] data) => new BinarySerialiser().Deserialise(target, new MemoryStream(data), out _, null);

    private class KindsBase
    {
        [Saved, Version(0, 0, 1)] public byte Inherited;
        /// <summary>
        /// Marked as saved, but private to the base class: the expected bytes of Kinds have no
        /// place for it.
        /// </summary>
        [Saved, Version(0, 0, 1)] private readonly byte m_Private;

        public byte NeverStored => m_Private;
    }

    [Version(1, 2, 3)]
    private sealed class Kinds : KindsBase
    {
        [Saved, Version(0, 0, 1)] public bool Flag;
        [Saved, Version(0, 0, 1)] public byte Small;
        [Saved, Version(0, 0, 1)] public char Letter;
        [Saved, Version(0, 0, 1)] public int Number;
        [Saved, Version(0, 0, 1)] public float Share;
        [Saved, Version(0, 0, 1)] public long Ticks;
        [Saved, Version(0, 0, 1)] public string Text = "";
        [Saved, Version(0, 0, 1)] public Mood Mood;
        [Saved, Version(0, 0, 1)] public Variable<int> Cell = 0;
        [Saved, Version(0, 0, 1)] public int[] Array = new int[2];
        [Saved, Version(0, 0, 1)] public List<Evolved> List = [];
        [Saved, Version(0, 0, 1)] public OrderedDictionary<string, long> Map = [];
        public int Unmarked = 1;
    }

    [Version(0, 0, 3)]
    private sealed class Evolved
    {
        /// <summary>
        /// The 99s show which fields a read left untouched, since no test data holds that value.
        /// </summary>
        [Saved, Version(0, 0, 1)] public byte First = 99;
        [Saved, Version(0, 0, 1), Deprecated(0, 0, 3)] public byte Second = 99;
        [Saved, Version(0, 0, 2)] public byte Third = 99;
    }

    [Version(0, 0, 1)]
    private sealed class Holder<T>(T value)
    {
        [Saved, Version(0, 0, 1)] public T Value = value;
    }

    private sealed class DaysSerialiser : Serialiser.CustomTypeSerialiser<TimeSpan>
    {
        /// <summary>
        /// Only whole days are stored, as one int, so 3 days become 03 00 00 00 and any hours would
        /// be lost.
        /// </summary>
        public override bool Serialise(string name, TimeSpan value, Stream stream, Serialiser serialiser) =>
            serialiser.WriteInt(name, value.Days, stream);

        public override bool Deserialise(string name, ref TimeSpan value, Stream stream, Serialiser serialiser)
        {
            bool read = serialiser.ReadInt(name, out int days, stream);
            value = TimeSpan.FromDays(days);
            return read;
        }
    }
}
