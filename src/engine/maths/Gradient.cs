namespace Engine;

/// <summary>Colours along 0..1; in content a list of colours at even distances, or of <c>[time, colour]</c>.</summary>
public sealed class Gradient
{
    private readonly (float Time, Colour Colour)[] m_Stops;

    public Gradient(params IEnumerable<(float Time, Colour Colour)> stops) => m_Stops = [.. stops.OrderBy(stop => stop.Time)];

    /// <summary>White when there are no colours.</summary>
    public Colour Evaluate(float time)
    {
        for (int i = 1; i < m_Stops.Length; i++)
        {
            var (left, right) = (m_Stops[i - 1], m_Stops[i]);
            if (time < right.Time)
            {
                return Colour.Lerp(left.Colour, right.Colour, Maths.InverseLerp(left.Time, right.Time, time));
            }
        }

        return m_Stops.Length > 0 ? m_Stops[^1].Colour : Colour.White;
    }
}
