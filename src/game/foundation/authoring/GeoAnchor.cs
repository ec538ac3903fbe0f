namespace Zimbler.Foundation;

/// <summary>A sphere on which authors place objects. Nothing in the game uses it.</summary>
public sealed class GeoAnchor : Component
{
    [Authored] private float m_Radius;

    public float Radius => m_Radius;
}
