namespace Zimbler.DevTools;

/// <summary>A row of the tuning panel that holds one value.</summary>
public abstract class ControlSchemeVariable : Component
{
    [Authored] private Label m_Text = null!;

    public string SaveKey => GetSaveKey(Name);

    protected string Text
    {
        set => m_Text.Text = value;
    }

    public static string GetSaveKey(string name) => "DBGVAR_" + name;

    public abstract void ResetVariableToDefault();

    public abstract void SaveVariable();

    /// <summary>Answers whether a saved value was applied.</summary>
    public abstract bool LoadVariable();

    /// <summary>The row takes the name of its value, and shows the saved one or else the default.</summary>
    protected ControlSchemeVariable Begin(string name)
    {
        Text = Name = name;
        if (!LoadVariable())
        {
            ResetVariableToDefault();
        }

        return this;
    }
}
