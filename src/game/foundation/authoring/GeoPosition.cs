namespace Zimbler.Foundation;

/// <summary>Where on a <see cref="GeoAnchor"/> an author placed an object.</summary>
public sealed class GeoPosition : Component
{
    public GeoAnchor? m_Anchor;
    public Vector3 m_Geo;
    public float m_Rotation;
}
