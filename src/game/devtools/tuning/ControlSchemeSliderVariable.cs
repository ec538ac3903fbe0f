/*
 * Snaps each value to a step, shows it beside the name and passes it to the variable's callback.
 * Dragging, loading and resetting all go through SetValue, so they follow the same rule.
 */
namespace Zimbler.DevTools;

/// <summary>A number in a range, which moves in steps.</summary>
public sealed class ControlSchemeSliderVariable : ControlSchemeVariable
{
    private const float NoChange = 0.0001f;

    [Authored] private Slider m_Slider = null!;

    private DebugMovementSwitchUI.Variable m_Variable = null!;

    public ControlSchemeVariable Initialize(DebugMovementSwitchUI.Variable variable)
    {
        (m_Variable, m_Slider.Min, m_Slider.Max) = (variable, variable.Min, variable.Max);
        // The range is set before Begin, which already puts a value into the slider.
        return Begin(variable.Name);
    }

    public void SetValue(float value)
    {
        // With a Snap of 0.25, 1.3 is 5.2 steps, which rounds to 5 and gives 1.25. A tie goes to
        // the even step: 0.625 is 2.5 steps and becomes 0.5.
        float snapped = MathF.Round(value / m_Variable.Snap, MidpointRounding.ToEven) * m_Variable.Snap;
        // OnValueChanged leads back here, so a difference that is mere rounding is not written to
        // the slider again.
        if (MathF.Abs(snapped - m_Slider.Value) > NoChange)
        {
            m_Slider.Value = snapped;
        }

        Text = FormattableString.Invariant($"{Name} {m_Slider.Value:0.0#}");
        m_Variable.Callback(m_Slider.Value);
    }

    [Callable]
    public void OnValueChanged() => SetValue(m_Slider.Value);

    public override void ResetVariableToDefault() => SetValue(m_Variable.InitialValue);

    public override void SaveVariable() => Preferences.SetFloat(SaveKey, m_Slider.Value);

    public override bool LoadVariable()
    {
        if (m_Variable.Saved is not { } saved)
        {
            return false;
        }

        SetValue(saved);
        return true;
    }
}
