namespace Zimbler.Data;

/// <summary>The class version from which a saved field is no longer stored. The field stays, to read older files.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class DeprecatedAttribute(byte major, byte minor, byte revision) : VersionAttribute(major, minor, revision);
