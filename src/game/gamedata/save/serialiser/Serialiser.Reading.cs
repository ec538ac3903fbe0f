/*
 * Rebuilds an object's saved fields from a stream, in the order in which the writing half put them
 * there. Deserialise reads the version, then takes the layout's members one by one through
 * DeserialiseField, which picks a reader by the declared type and then by the current value.
 * Cells, lists and maps call it again for their contents, and a nested record goes back to
 * Deserialise with a version of its own. A false from any step ends the whole read, and what was
 * merged up to then stays in the destination.
 */
using System.Collections;

namespace Zimbler.Data;

public abstract partial class Serialiser
{
    /// <summary>Whether the last read failed because the data was written by a newer layout of one of its classes.</summary>
    public bool MetNewerVersion { get; private set; }

    /// <summary>
    /// Merges the data onto an object: fields that the data lacks, elements beyond its counts and keys
    /// that it does not hold keep their values.
    /// </summary>
    public virtual bool Deserialise(object destination, Stream stream, out VersionAttribute loadedVersion, CRC? crc)
    {
        CRC = crc;
        Type type = destination.GetType();
        SavedLayout layout = SavedLayout.Of(type);
        bool hasVersion = ReadVersion(stream, out loadedVersion);
        // A nested record sets this again for itself. After a failure it speaks of the record
        // whose version was read last, because the outer calls return without touching it.
        MetNewerVersion = hasVersion && loadedVersion > layout.Version;
        if (!hasVersion || MetNewerVersion)
        {
            return Fail($"Unable to deserialise type {type.Name} from version {loadedVersion}");
        }

        foreach ((var field, VersionAttribute? added, VersionAttribute? dropped) in layout.Members)
        {
            // Only logged: a comparison with a missing version is false, so the lack of one does
            // not skip the field.
            if (added == null)
            {
                s_Log.WriteError($"Serialised field {type.Name}.{field.Name} does not have a version attribute");
            }

            // Data holds a field from its added version up to, but not including, its dropped one.
            // With added 1.1.0 and dropped 1.3.0, data of 1.0.0 or 1.3.0 skips it and data of
            // 1.2.0 reads it. Skipping consumes no bytes, so this must agree with what the writer
            // left out.
            if (added > loadedVersion || loadedVersion >= dropped)
            {
                continue;
            }

            object? value = field.GetValue(destination);
            if (!DeserialiseField(field.FieldType, field.Name, ref value, stream))
            {
                return Fail($"Unable to deserialise {field.Name}");
            }

            // Numbers and structs were read into a boxed copy, which reaches the object only here.
            field.SetValue(destination, value);
        }

        return true;
    }

    /// <summary>Reads one value of the declared type, into the current value where that is an object.</summary>
    public bool DeserialiseField(Type type, string name, ref object? value, Stream stream) => Type.GetTypeCode(type) switch
    {
        TypeCode.Int32 => ReadInt(name, out int number, stream) && Take(type.IsEnum ? Enum.ToObject(type, number) : number, out value),
        TypeCode.Boolean => ReadBool(name, out bool flag, stream) && Take(flag, out value),
        TypeCode.Int64 when !type.IsEnum => ReadLong(name, out long number, stream) && Take(number, out value),
        TypeCode.String => ReadString(name, out string text, stream) && Take(text, out value),
        TypeCode.Single => ReadFloat(name, out float number, stream) && Take(number, out value),
        TypeCode.Byte when !type.IsEnum => ReadByte(name, out byte number, stream) && Take(number, out value),
        TypeCode.Char => ReadByte(name, out byte letter, stream) && Take((char)letter, out value),
        _ => value switch
        {
            Variable cell => ReadCell(name, cell, stream),
            IDictionary map => ReadMap(type, name, map, stream),
            IList list => ReadList(type, name, list, stream),
            _ => ReadRecord(type, name, ref value, stream),
        },
    };

    /// <summary>
    /// Lets a switch arm read and assign in one expression. When the read fails, &amp;&amp; skips
    /// this call and the caller keeps the old value.
    /// </summary>
    private static bool Take(object read, out object? value)
    {
        value = read;
        return true;
    }

    // Nothing for a type without a parameterless constructor, texts included.
    private static object? Create(Type type) =>
        type.IsValueType || type.GetConstructor(Type.EmptyTypes) != null ? Activator.CreateInstance(type) : null;

    private bool ReadVersion(Stream stream, out VersionAttribute version)
    {
        // Zeroed because a failed step cuts the chain short, and the version is still built for
        // the caller's error message.
        byte major = 0, minor = 0, revision = 0;
        bool read = StartReadScope(VersionName, stream)
            && ReadByte("1", out major, stream)
            && ReadByte("2", out minor, stream)
            && ReadByte("3", out revision, stream)
            && EndReadScope(VersionName, stream);
        version = new VersionAttribute(major, minor, revision);
        return read;
    }

    /// <summary>
    /// A negative count fails here, so the callers' loops run only on zero or more.
    /// </summary>
    private bool StartCollection(string name, out int count, Stream stream)
    {
        count = 0;
        return StartReadScope(name, stream) && ReadInt("n", out count, stream) && count >= 0;
    }

    /// <summary>
    /// Opens no scope and passes the name straight on, since a cell is stored as its bare value.
    /// Set throws unless the value is exactly of the cell's type, and it marks the cell dirty, so a
    /// freshly read cell counts as changed.
    /// </summary>
    private bool ReadCell(string name, Variable cell, Stream stream)
    {
        object? value = cell.Get();
        if (!DeserialiseField(cell.GetElementType(), name, ref value, stream))
        {
            return false;
        }

        cell.Set(value);
        return true;
    }

    private bool ReadList(Type type, string name, IList list, Stream stream)
    {
        // The declared type decides: the element type of an array, else the first generic
        // argument.
        if ((type.GetElementType() ?? type.GenericTypeArguments.FirstOrDefault()) is not { } elementType)
        {
            return Fail($"List has no generic types, cannot infer contained objects {name}");
        }

        if (!StartCollection(name, out int count, stream))
        {
            return false;
        }

        // Checked before any element is touched. Three stored elements fit an array of five and
        // leave its last two alone; six are refused.
        if (list.IsFixedSize && count > list.Count)
        {
            return Fail($"Deserialising array that is too large for destination {name}");
        }

        for (int i = 0; i < count; i++)
        {
            // An element already there is read into, so a nested object keeps its identity and the
            // fields that the data lacks.
            object? element = (i < list.Count ? list[i] : null) ?? Create(elementType);
            if (element == null || !DeserialiseField(elementType, i.ToString(), ref element, stream))
            {
                return false;
            }

            if (i < list.Count)
            {
                list[i] = element;
            }
            else
            {
                list.Add(element);
            }
        }

        return EndReadScope(name, stream);
    }

    /// <summary>
    /// Unlike list elements, values are built anew: an entry under a key that the map already has
    /// is replaced, not merged.
    /// </summary>
    private bool ReadMap(Type type, string name, IDictionary map, Stream stream)
    {
        if (type.GenericTypeArguments is not [Type keyType, Type valueType])
        {
            return Fail($"Dictionary has no generic types, cannot infer contained objects {name}");
        }

        bool read = StartCollection(name, out int count, stream);
        for (int i = 0; read && i < count; i++)
        {
            // Create gives nothing for a string, so a text key starts out empty.
            object? key = keyType == typeof(string) ? "" : Create(keyType);
            object? value = Create(valueType);
            read = key != null && value != null
                && StartReadScope(i.ToString(), stream)
                && DeserialiseField(keyType, "key", ref key, stream)
                && DeserialiseField(valueType, "value", ref value, stream)
                && EndReadScope(i.ToString(), stream);
            if (read)
            {
                // Stored only once the key is complete, since its hash may depend on what was
                // read. If the data repeats a key, the later entry wins.
                map[key!] = value;
            }
        }

        return read && EndReadScope(name, stream);
    }

    private bool ReadRecord(Type type, string name, ref object? value, Stream stream)
    {
        // Looked up first, so a custom serialiser may also start from null and build the value
        // itself.
        if (m_CustomSerialisers.TryGetValue(type, out ICustomTypeSerialiser? custom))
        {
            return custom.Deserialise(name, ref value, stream, this) || Fail($"Unable to deserialise custom type {type.Name}");
        }

        // Without a custom serialiser there must be an object to fill; none is created here.
        if (value == null || type.IsPrimitive)
        {
            return Fail($"Unable to deserialise type {type.Name}");
        }

        // Passing CRC on keeps one checksum running, as Deserialise replaces the property with its
        // argument.
        return SavedLayout.Of(type).Version != null
            ? StartReadScope(name, stream) && Deserialise(value, stream, out _, CRC) && EndReadScope(name, stream)
            : Fail($"Unable to find version data for type {type.Name}");
    }
}
