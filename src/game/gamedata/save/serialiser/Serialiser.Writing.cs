/*
 * Writes an object's saved fields to a stream as the reading half expects them. Serialise puts the
 * version first and sends each member through SerialiseField, which picks a writer by the value's
 * runtime type. Lists and maps call it again for their contents, and WriteRecord returns to
 * Serialise for nested objects. Once a step fails, nothing more is written, but the bytes already
 * sent stay in the stream.
 */
using System.Collections;

namespace Zimbler.Data;

public abstract partial class Serialiser
{
    /// <summary>Writes the version and then every saved field that this version has not dropped.</summary>
    public virtual bool Serialise(object source, VersionAttribute version, Stream stream, CRC? crc)
    {
        CRC = crc;
        bool written = StartWriteScope(VersionName, stream)
            && WriteByte("1", version.Major, stream)
            && WriteByte("2", version.Minor, stream)
            && WriteByte("3", version.Revision, stream)
            && EndWriteScope(VersionName, stream);

        foreach (SavedLayout.Member member in SavedLayout.Of(source.GetType()).Members)
        {
            // False for a member without a dropped version. One dropped in 1.2.0 is written at
            // 1.1.0 but not at 1.2.0. The added version is not compared, so the version passed in
            // must not be older than it, or a reader would skip a field whose bytes are there.
            bool dropped = version >= member.Dropped;
            written = written && (dropped || SerialiseField(member.Field.Name, member.Field.GetValue(source), version, stream));
        }

        return written;
    }

    /// <summary>
    /// Null fails because the data has no mark for an absent value. The version is only handed down
    /// through cells and collections; a record uses its own.
    /// </summary>
    public virtual bool SerialiseField(string name, object? value, VersionAttribute version, Stream stream) => value switch
    {
        null => Fail($"Unable to serialise {name}, it holds nothing"),
        int number => WriteInt(name, number, stream),
        bool flag => WriteBool(name, flag, stream),
        long number => WriteLong(name, number, stream),
        string text => WriteString(name, text, stream),
        float number => WriteFloat(name, number, stream),
        byte number => WriteByte(name, number, stream),
        char letter => WriteByte(name, (byte)letter, stream),
        Enum member when member.GetTypeCode() == TypeCode.Int32 => WriteInt(name, (int)value, stream),
        Variable cell => SerialiseField(name, cell.Get(), version, stream),
        IDictionary map => WriteMap(name, map, version, stream),
        IList list => WriteList(name, list, version, stream),
        _ => WriteRecord(name, value, stream),
    };

    /// <summary>
    /// The count goes first, as it alone tells a reader where the elements end.
    /// </summary>
    private bool WriteList(string name, IList list, VersionAttribute version, Stream stream)
    {
        bool written = StartWriteScope(name, stream) && WriteInt("n", list.Count, stream);
        for (int i = 0; written && i < list.Count; i++)
        {
            written = SerialiseField(i.ToString(), list[i], version, stream);
        }

        return written && EndWriteScope(name, stream);
    }

    /// <summary>
    /// Entries go out in the map's own enumeration order, each in a scope named by its position.
    /// </summary>
    private bool WriteMap(string name, IDictionary map, VersionAttribute version, Stream stream)
    {
        bool written = StartWriteScope(name, stream) && WriteInt("n", map.Count, stream);
        IDictionaryEnumerator entry = map.GetEnumerator();
        for (int i = 0; written && entry.MoveNext(); i++)
        {
            written = StartWriteScope(i.ToString(), stream)
                && SerialiseField("key", entry.Key, version, stream)
                && SerialiseField("value", entry.Value, version, stream)
                && EndWriteScope(i.ToString(), stream);
        }

        return written && EndWriteScope(name, stream);
    }

    private bool WriteRecord(string name, object value, Stream stream)
    {
        Type type = value.GetType();
        // Catches primitives that SerialiseField has no case for, such as double.
        if (type.IsPrimitive)
        {
            return Fail($"Unable to serialise type {type.Name}");
        }

        // Matches the exact runtime type, so an object of a derived class does not use its base's
        // serialiser.
        if (m_CustomSerialisers.TryGetValue(type, out ICustomTypeSerialiser? custom))
        {
            return custom.Serialise(name, value, stream, this) || Fail($"Unable to serialise custom type {type.Name}");
        }

        // A nested record carries its own class's version, so its layout can change without a new
        // version for the class that holds it.
        return SavedLayout.Of(type).Version is { } version
            ? StartWriteScope(name, stream) && Serialise(value, version, stream, CRC) && EndWriteScope(name, stream)
            : Fail($"Unable to find version data for type {type.Name}");
    }
}
