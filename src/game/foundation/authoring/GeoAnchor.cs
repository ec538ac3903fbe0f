namespace Zimbler.Foundation;

/// <summary>A sphere on which authors place objects.</summary>
public sealed class GeoAnchor : Component
{
    [Authored] private float m_Radius;

    public float Radius => m_Radius;
}
