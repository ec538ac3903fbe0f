namespace Zimbler.DevTools;

// What the hero and his camera offer for tuning. A saved value reaches its owner at once, with or without the developer tools.
public sealed partial class DebugMovementSwitchUI
{
    private static readonly SortedDictionary<int, List<Variable>> m_Variables = [];
    private static readonly SortedDictionary<int, List<DropDown>> m_DropDowns = [];

    static DebugMovementSwitchUI() => World.OnReset(ForgetRegistrations);

    /// <summary>A slider, which the console shows too. Its range always holds the value that is there, or a look at the panel would change that.</summary>
    public static void AddVariable(int page, string name, float value, float min, float max, Action<float> changed, float snap)
    {
        (min, max) = (MathF.Min(min, value), MathF.Max(max, value));
        var variable = new Variable(changed, name, value, min, max, snap);
        Append(m_Variables, page, variable);
        if (variable.Saved is { } saved)
        {
            changed(value = saved);
        }

        Arbiscope.AddVariable(Arbiscope.NewID, name, value, min, max, changed);
    }

    /// <summary>It shows only on a page that has a slider.</summary>
    public static void AddDropDown<TEnum>(int page, string name, TEnum value, Action<TEnum> changed)
        where TEnum : struct, Enum
    {
        TEnum[] options = Enum.GetValues<TEnum>();
        var dropDown = new DropDown(typeof(TEnum), index => changed(options[index]), name, Array.IndexOf(options, value));
        Append(m_DropDowns, page, dropDown);
        if (dropDown.Saved is { } saved)
        {
            dropDown.Callback(saved);
        }
    }

    /// <summary>The game restarts, and the owners of all values are gone.</summary>
    public static void ForgetRegistrations()
    {
        m_Variables.Clear();
        m_DropDowns.Clear();
    }

    private static void Append<T>(SortedDictionary<int, List<T>> pages, int page, T entry)
    {
        pages.TryAdd(page, []);
        pages[page].Add(entry);
    }

    public sealed record Variable(Action<float> Callback, string Name, float InitialValue, float Min, float Max, float Snap)
    {
        /// <summary>Held within the range; none unless a number was saved.</summary>
        public float? Saved =>
            Preferences.GetFloat(ControlSchemeVariable.GetSaveKey(Name), float.NaN) is var saved && float.IsFinite(saved) ? Maths.Clamp(saved, Min, Max) : null;
    }

    /// <summary>Its options are counted from 0.</summary>
    public sealed record DropDown(Type EnumType, Action<int> Callback, string Name, int InitialValue)
    {
        public string[] Options => Enum.GetNames(EnumType);

        /// <summary>None unless one of the options was saved.</summary>
        public int? Saved => Preferences.GetInt(ControlSchemeVariable.GetSaveKey(Name), -1) is >= 0 and var saved && saved < Options.Length ? saved : null;
    }
}
