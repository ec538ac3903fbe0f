namespace Engine;

/// <summary>
/// Numbers that look random and are the same for the same seed. Looks draw from here and not from
/// <see cref="Chance"/>, so that an effect never changes what happens in play.
/// </summary>
internal struct Scatter(int seed)
{
    private uint m_State = (uint)seed * 2654435761u;

    /// <summary>From 0 to below 1.</summary>
    public float Next()
    {
        m_State = m_State * 747796405u + 2891336453u;
        uint word = ((m_State >> (int)((m_State >> 28) + 4)) ^ m_State) * 277803737u;
        return (((word >> 22) ^ word) >> 8) / 16777216f;
    }

    public float Within(FloatRange range) => range.Lerp(Next());

    /// <summary>A point in the cube from -1 to 1.</summary>
    public Vector3 InCube() => new Vector3(Next(), Next(), Next()) * 2 - Vector3.One;
}
