namespace Engine;

/// <summary>A value in a range, shown from left to right. Without a raycast target it is a progress bar.</summary>
public sealed class Slider : Control
{
    public float Min;
    public float Max = 1f;

    /// <summary>Stretched from the left edge of its parent to the value.</summary>
    public RectTransform? Fill;

    /// <summary>Anchored at the value in its parent.</summary>
    public RectTransform? Handle;

    public ConfigurableEvent<float> OnValueChanged = new();

    [Authored]
    private float m_Value;

    public float Value
    {
        get => Clamp(m_Value);
        set
        {
            float before = Value;
            SetQuietly(value);
            if (Value != before)
            {
                OnValueChanged.Invoke(Value);
            }
        }
    }

    /// <summary>The value's place in the range, 0 to 1.</summary>
    public float Fraction => Maths.InverseLerp(Min, Max, Value);

    public override bool DragsAtOnce => Interactable;

    /// <summary>Sets the value without raising the event.</summary>
    public void SetQuietly(float value)
    {
        if (!float.IsNaN(value))
        {
            m_Value = Clamp(value);
        }

        if (Fill != null)
        {
            Fill.AnchorMin.X = 0f;
            Fill.AnchorMax.X = Fraction;

            // The round ends of its picture would show even without a width.
            Fill.SceneObject.SetActive(Fraction > 0f);
        }

        if (Handle != null)
        {
            Handle.AnchorMin.X = Handle.AnchorMax.X = Fraction;
        }
    }

    protected override void OnEnable() => SetQuietly(m_Value);

    protected override void OnHeldAt(Vector2 pixel)
    {
        // The handle's parent is its rail, which is usually shorter than what takes the press.
        Transform? rail = Handle != null ? Handle.Transform.Parent : Transform;
        if (rail != null && rail.GetComponentInParent<RectTransform>() is { } rect)
        {
            Value = Maths.Lerp(Min, Max, rect.FractionAt(pixel).X);
        }
    }

    private float Clamp(float value) => MathF.Max(Min, MathF.Min(Max, value));
}
