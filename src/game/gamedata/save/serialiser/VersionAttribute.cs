namespace Zimbler.Data;

/// <summary>On a saved class, its current version; on a saved field, the class version that added it.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct | AttributeTargets.Field, Inherited = false)]
public class VersionAttribute(byte major, byte minor, byte revision) : Attribute
{
    public byte Major { get; } = major;

    public byte Minor { get; } = minor;

    public byte Revision { get; } = revision;

    private int Rank => (Major << 16) | (Minor << 8) | Revision;

    public static bool operator ==(VersionAttribute? left, VersionAttribute? right) => left?.Rank == right?.Rank;

    public static bool operator !=(VersionAttribute? left, VersionAttribute? right) => left?.Rank != right?.Rank;

    // A missing version is neither above nor below any other.
    public static bool operator <(VersionAttribute? left, VersionAttribute? right) => left?.Rank < right?.Rank;

    public static bool operator <=(VersionAttribute? left, VersionAttribute? right) => left?.Rank <= right?.Rank;

    public static bool operator >(VersionAttribute? left, VersionAttribute? right) => left?.Rank > right?.Rank;

    public static bool operator >=(VersionAttribute? left, VersionAttribute? right) => left?.Rank >= right?.Rank;

    public override bool Equals(object? other) => this == other as VersionAttribute;

    public override int GetHashCode() => Rank;

    public override string ToString() => $"{Major}.{Minor}.{Revision}";
}
