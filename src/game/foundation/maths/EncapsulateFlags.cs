namespace Zimbler.Foundation;

/// <summary>Which parts of a hierarchy count when it is measured.</summary>
[Flags]
public enum EncapsulateFlags
{
    MeshFilters = 1,
    Colliders = 2,
}
