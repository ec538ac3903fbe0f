namespace Zimbler.Data;

/// <summary>
/// Walks the saved fields of an object and of all it contains. Values are stored without names, types or lengths;
/// versions tell a reader which fields the data holds. A derived class says how single values become bytes.
/// </summary>
public abstract partial class Serialiser
{
    private const string VersionName = "v";

    private static readonly Log s_Log = Log.Create("Serialiser");

    private readonly Dictionary<Type, ICustomTypeSerialiser> m_CustomSerialisers = [];

    /// <summary>Stores one exact type in a way of its own.</summary>
    public interface ICustomTypeSerialiser
    {
        Type SerialisedType { get; }

        bool Serialise(string name, object value, Stream stream, Serialiser serialiser);

        bool Deserialise(string name, ref object? value, Stream stream, Serialiser serialiser);
    }

    /// <summary>The running checksum of the current call; every value read or written feeds it.</summary>
    public CRC? CRC { get; private set; }

    public void AddCustomSerialiser(ICustomTypeSerialiser custom) => m_CustomSerialisers[custom.SerialisedType] = custom;

    public abstract bool WriteBool(string name, bool value, Stream stream);

    public abstract bool WriteByte(string name, byte value, Stream stream);

    public abstract bool WriteInt(string name, int value, Stream stream);

    public abstract bool WriteFloat(string name, float value, Stream stream);

    public abstract bool WriteLong(string name, long value, Stream stream);

    public abstract bool WriteString(string name, string value, Stream stream);

    public abstract bool StartWriteScope(string name, Stream stream);

    public abstract bool EndWriteScope(string name, Stream stream);

    public abstract bool ReadBool(string name, out bool value, Stream stream);

    public abstract bool ReadByte(string name, out byte value, Stream stream);

    public abstract bool ReadInt(string name, out int value, Stream stream);

    public abstract bool ReadFloat(string name, out float value, Stream stream);

    public abstract bool ReadLong(string name, out long value, Stream stream);

    public abstract bool ReadString(string name, out string value, Stream stream);

    public abstract bool StartReadScope(string name, Stream stream);

    public abstract bool EndReadScope(string name, Stream stream);

    private static bool Fail(string message)
    {
        s_Log.WriteError(message);
        return false;
    }

    /// <summary>A typed base for custom serialisers.</summary>
    public abstract class CustomTypeSerialiser<T> : ICustomTypeSerialiser
    {
        public Type SerialisedType => typeof(T);

        public abstract bool Serialise(string name, T value, Stream stream, Serialiser serialiser);

        public abstract bool Deserialise(string name, ref T? value, Stream stream, Serialiser serialiser);

        bool ICustomTypeSerialiser.Serialise(string name, object value, Stream stream, Serialiser serialiser) =>
            Serialise(name, (T)value, stream, serialiser);

        bool ICustomTypeSerialiser.Deserialise(string name, ref object? value, Stream stream, Serialiser serialiser)
        {
            T? typed = value is T current ? current : default;
            bool read = Deserialise(name, ref typed, stream, serialiser);
            value = typed;
            return read;
        }
    }
}
