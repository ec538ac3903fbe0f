namespace Zimbler.Presentation;

/// <summary>Lets the label beside it count to a new number, ticking and swelling as it goes. It counts in real time.</summary>
public sealed class CountingNumber : Component
{
    private const float SecondsPerTick = 0.05f;
    private const float Swell = 0.18f;

    [Authored] private float m_Seconds = 0.6f;

    /// <summary>As .NET has them, such as "+0".</summary>
    [Authored] private string? m_Format;

    private int m_From;
    private float m_Elapsed;
    private float m_NextTick;

    /// <summary>The number that it shows, or is on its way to.</summary>
    public int Value { get; private set; }

    public int Shown { get; private set; }

    public bool IsCounting => Shown != Value;

    /// <summary>Shows a number at once.</summary>
    public void Show(int value)
    {
        Value = value;
        Write(value, swell: 0f);
    }

    /// <summary>While it is switched off there is nobody to count for, and the number is there at once.</summary>
    public void CountTo(int value, float delay = 0f)
    {
        if (!IsActiveAndEnabled || value == Shown)
        {
            Show(value);
        }
        else if (value != Value)
        {
            m_From = Shown;
            Value = value;
            m_Elapsed = -delay;
            m_NextTick = 0f;
        }
    }

    protected override void OnEnable() => Show(Value);

    protected override void OnFrame()
    {
        if (!IsCounting)
        {
            return;
        }

        m_Elapsed += Time.UnscaledDeltaTime;
        float progress = Maths.Clamp01(m_Elapsed / m_Seconds);
        int next = (int)(m_From + Math.Round(((double)Value - m_From) * progress));
        if (next != Shown && m_Elapsed >= m_NextTick)
        {
            m_NextTick = m_Elapsed + SecondsPerTick;
            GetComponent<UIAudioSource>()?.Play();
        }

        Write(next, next == Value ? 0f : Swell * MathF.Sin(progress * MathF.PI));
    }

    private void Write(int number, float swell)
    {
        Shown = number;
        GetComponent<Label>()!.SetNumber(number, m_Format);
        Transform.LocalScale = new Vector3(1f + swell);
    }
}
