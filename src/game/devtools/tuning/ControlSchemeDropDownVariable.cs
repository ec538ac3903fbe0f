/*
 * Builds one option per name from a template and passes the index of the chosen one to the
 * variable's callback. Initialize must come before any other call, since the rest read m_Variable.
 */
namespace Zimbler.DevTools;

/// <summary>One of a few options, which stand side by side.</summary>
public sealed class ControlSchemeDropDownVariable : ControlSchemeVariable
{
    [Authored] private ToggleGroup m_Dropdown = null!;
    [Authored] private SceneObject m_OptionTemplate = null!;

    private DebugMovementSwitchUI.DropDown m_Variable = null!;

    public ControlSchemeVariable Initialize(DebugMovementSwitchUI.DropDown dropDown)
    {
        m_Variable = dropDown;
        // The options have to exist before Begin, which chooses one of them by its index.
        foreach (string name in dropDown.Options)
        {
            SceneObject option = m_OptionTemplate.Copy(m_Dropdown.Transform);
            // The search includes inactive objects, so the label is found even if the template is
            // hidden.
            option.GetComponentInChildren<Label>(includeInactive: true)!.Text = option.Name = name;
        }

        return Begin(dropDown.Name);
    }

    [Callable]
    public void OnValueChanged() => m_Variable.Callback(m_Dropdown.Chosen);

    public override void ResetVariableToDefault() => Choose(m_Variable.InitialValue);

    public override void SaveVariable() => Preferences.SetInt(SaveKey, m_Dropdown.Chosen);

    public override bool LoadVariable()
    {
        // A stored index outside the options already comes back as null, and Begin then applies
        // the default.
        if (m_Variable.Saved is not { } saved)
        {
            return false;
        }

        Choose(saved);
        return true;
    }

    /// <summary>
    /// The callback is called here directly, so the value reaches its owner even if the same option
    /// was chosen before.
    /// </summary>
    private void Choose(int option)
    {
        m_Dropdown.Chosen = option;
        OnValueChanged();
    }
}
