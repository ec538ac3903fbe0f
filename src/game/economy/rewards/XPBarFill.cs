namespace Zimbler.Economy;

/// <summary>An outfit's experience bar that fills from a start to a target, as its owner steps it.</summary>
public sealed class XPBarFill : Component
{
    /// <summary>Seconds that any fill takes where the curve is 1.</summary>
    public const float BarFillDuration = 0.825f;

    [Authored] private Slider m_ProgressBarFill = null!;

    /// <summary>The speed over the course of a fill. It must be above 0 everywhere.</summary>
    [Authored] private Curve m_FillCurve = Curve.Constant(1f);
    [Authored] private UIAudioSource? m_FillingSound;
    [Authored] private UIAudioSource? m_FullSound;

    private float m_StartFill;
    private float m_TargetFill;
    private float m_BarFillSpeed = 1f;
    private bool m_HitMax;

    public float Value { get => m_ProgressBarFill.Value; private set => m_ProgressBarFill.Value = value; }

    /// <summary>Where the bar of an outfit stood before it was won once more.</summary>
    public static float BeforeDuplicate(CharacterManager.CharacterData outfit) =>
        outfit.GetLevelData(outfit.Level, outfit.XP - outfit.DuplicateXP).Completion;

    public void StartAt(float fill) => (Value, m_HitMax) = (m_StartFill = m_TargetFill = Maths.Clamp01(fill), false);

    /// <summary>The bar never runs backwards.</summary>
    public void AddToBarXP(float target)
    {
        m_TargetFill = Maths.Clamp(target, Value, 1f);
        m_BarFillSpeed = (m_TargetFill - Value) / BarFillDuration;
    }

    public void Skip() => Value = m_TargetFill;

    /// <summary>Fills for one frame.</summary>
    public void Step()
    {
        if (Value < m_TargetFill && Time.UnscaledDeltaTime > 0f)
        {
            if (Value == m_StartFill)
            {
                m_FillingSound?.Play();
            }

            float speed = m_BarFillSpeed * m_FillCurve.Evaluate(Maths.InverseLerp(m_StartFill, m_TargetFill, Value));
            Value = MathF.Min(Value + (speed * Time.UnscaledDeltaTime), m_TargetFill);
        }
    }

    /// <summary>True once for each start, when the bar is found full.</summary>
    public bool HasJustFilled()
    {
        if (m_HitMax || Value < 1f)
        {
            return false;
        }

        m_FullSound?.Play();
        return m_HitMax = true;
    }
}
