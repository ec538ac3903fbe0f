namespace Zimbler.DevTools;

/// <summary>A console button that steps through the values of an enumeration, and says which one holds.</summary>
public sealed class SteppedMode<TEnum>
    where TEnum : struct, Enum
{
    private readonly string m_Label;
    private int m_ArbiscopeID = Arbiscope.NewID;
    private TEnum m_Value;

    /// <summary>To be kept in a static field: it starts over with every world.</summary>
    public SteppedMode(string label)
    {
        m_Label = label;
        World.OnReset(() => (m_Value, m_ArbiscopeID) = (default, Arbiscope.NewID));
    }

    public TEnum Value
    {
        get => m_Value;
        set
        {
            m_Value = value;
            Show();
        }
    }

    /// <summary>However often it is asked, the button stands once.</summary>
    public void Register() => Arbiscope.RegisterForRun(Show);

    public void Step()
    {
        TEnum[] values = Enum.GetValues<TEnum>();
        Value = values[(Array.IndexOf(values, Value) + 1) % values.Length];
    }

    private void Show() => m_ArbiscopeID = Arbiscope.AddFunction(m_ArbiscopeID, $"{m_Label}: {Value}", Step);
}
