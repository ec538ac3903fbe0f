namespace Engine;

/// <summary>Where particles are born and which way they fly.</summary>
public enum EmitterShape
{
    /// <summary>At the origin, in every direction.</summary>
    Point,

    /// <summary>Inside a ball, outwards.</summary>
    Sphere,

    /// <summary>On a disc, upwards within an angle.</summary>
    Cone,

    /// <summary>On a flat ring, outwards.</summary>
    Circle,

    /// <summary>Inside a box, upwards.</summary>
    Box,
}
