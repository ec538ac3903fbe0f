/*
 * Draws one page of registered entries: functions as buttons, toggles as switches, variables as
 * sliders. Draw picks the registry, DrawAll walks it and hands each entry to the matching method.
 * Values are stored in the entry at once, while callbacks are put off with Later, because one that
 * registers or removes entries during the walk would change the list being enumerated.
 */
namespace Zimbler.DevTools;

/// <summary>The three pages of the User tab. What an entry calls runs after the pass, so it may change the list.</summary>
internal static class UserPages
{
    private const float Width = 340f;
    private const float Indent = 24f;
    private const float Number = 50f;

    public static void Draw(Gui gui, Registrations entries, int page)
    {
        switch (page)
        {
            case 0:
                DrawAll(gui, entries.Functions, "NO CUSTOM FUNCTIONS", DrawFunction);
                break;
            case 1:
                DrawAll(gui, entries.Toggles, "NO CUSTOM TOGGLES", DrawToggle);
                break;
            default:
                DrawAll(gui, entries.Variables, "NO CUSTOM VARIABLES", DrawVariable);
                break;
        }
    }

    private static void DrawAll<T>(Gui gui, Registry<T> registry, string none, Action<Gui, T> draw)
        where T : class
    {
        foreach ((int id, T entry) in registry.Listed)
        {
            // Names repeat freely in a registry but ids do not, so the id is given before the
            // entry's controls are drawn.
            gui.Identify(id);
            draw(gui.Indent(Indent), entry);
        }

        // Listed leaves out emptied places, so the text also appears once every entry has been
        // removed.
        if (!registry.Listed.Any())
        {
            gui.Label(none);
        }
    }

    private static void DrawFunction(Gui gui, CustomFunction function)
    {
        // The button is drawn even without a callback; pressing it then does nothing.
        if (gui.Button(function.Name, Width) && function.Callback != null)
        {
            gui.Later(function.Callback);
        }
    }

    private static void DrawToggle(Gui gui, CustomToggles toggle)
    {
        // A property cannot be passed by reference, so a local carries the state in and out. The
        // delayed callback captures it and receives the value of this very press.
        bool on = toggle.State;
        if (gui.Toggle(toggle.Name, ref on, Width, 32f))
        {
            toggle.State = on;
            gui.Later(() => toggle.Callback?.Invoke(on));
        }
    }

    private static void DrawVariable(Gui gui, CustomVariables variable)
    {
        float value = variable.Value;
        gui.Label(variable.Name, Width - Number);
        gui.Beside().Label($"{value:G5}");
        gui.Indent(Indent).Label($"{variable.Min}", Number, 24f);
        // The slider takes what the two end labels leave: 340 - 2 * 50 = 240.
        if (gui.Beside().Slider(variable.Name, ref value, variable.Min, variable.Max, Width - 2f * Number))
        {
            variable.Value = value;
            gui.Later(() => variable.Callback?.Invoke(value));
        }

        gui.Beside().Label($"{variable.Max}", Number, 24f);
    }
}
