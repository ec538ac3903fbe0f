namespace Zimbler.Level;

/// <summary>How high the objects of a record sit above the surface that they are put on.</summary>
public sealed class SnapRule : Asset
{
    public float HeightOffset;
}
