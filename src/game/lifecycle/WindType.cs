namespace Zimbler.Lifecycle;

/// <summary>Which wind moves the scenery.</summary>
public enum WindType
{
    Space,
    Level,
}
