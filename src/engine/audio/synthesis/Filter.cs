/*
 * Filters a signal sample by sample: Tune sets the two coefficients and leaves the memory in
 * m_Band and m_Low alone, so the cutoff can move between calls to Next without a break.
 */
namespace Engine;

/// <summary>A state-variable filter of two poles, which stays stable while its cutoff moves.</summary>
internal struct Filter(FilterKind kind)
{
    private float m_Rate;
    private float m_Damping;
    private float m_Band;
    private float m_Low;

    public void Tune(float hertz, float resonance)
    {
        // The tangent runs to infinity at half the sample rate, so the ratio stops at 0.45.
        m_Rate = MathF.Tan(MathF.PI * MathF.Min(hertz / AudioClip.SampleRate, 0.45f));
        m_Damping = 1 / resonance;
    }

    public float Next(float input)
    {
        if (kind == FilterKind.None)
        {
            return input;
        }

        float high = (input - (m_Damping + m_Rate) * m_Band - m_Low) / (1 + m_Rate * (m_Damping + m_Rate));
        float band = m_Rate * high + m_Band;
        float low = m_Rate * band + m_Low;
        m_Band = m_Rate * high + band;
        m_Low = m_Rate * band + low;
        return kind == FilterKind.Low ? low : kind == FilterKind.Band ? band * m_Damping : high;
    }
}
