namespace Zimbler.DevTools;

// What the rest of the game calls. Without a console all of it does nothing, and answers -1.
public sealed partial class Arbiscope
{
    /// <summary>As an id it asks for a new one; any other id replaces the entry that has it.</summary>
    public const int NewID = -1;

    private const int NoConsole = -1;

    private static Registrations? Entries => Instance?.Registered;

    public static int AddFunction(int lID, string lName, Action? lCallback) =>
        Entries?.Functions.Put(Entries.IdFor(lID), new CustomFunction(lName, lCallback)) ?? NoConsole;

    public static int AddToggle(int lID, string lName, bool lState, Action<bool>? lCallback) =>
        Entries?.Toggles.Put(Entries.IdFor(lID), new CustomToggles(lName, lCallback) { State = lState }) ?? NoConsole;

    public static int AddVariable(int lIndex, string lText, float lValue, float lMin, float lMax, Action<float>? lCallback) =>
        Entries?.Variables.Put(Entries.IdFor(lIndex), new CustomVariables(lText, lMin, lMax, lCallback) { Value = lValue }) ?? NoConsole;

    public static void RemoveFunction(int lID) => Entries?.Functions.Remove(lID);

    public static void RemoveToggle(int lID) => Entries?.Toggles.Remove(lID);

    public static void RemoveVariable(int lID) => Entries?.Variables.Remove(lID);

    public static void RemoveAllFunctions() => Entries?.Functions.Clear();

    public static void RemoveAllToggles() => Entries?.Toggles.Clear();

    public static void RemoveAllVariables() => Entries?.Variables.Clear();

    public static void CallFunction(string lName) =>
        Entries?.Functions.Listed.Select(listed => listed.Entry).FirstOrDefault(function => function.Name == lName)?.Callback?.Invoke();

    public static void ApplicationData(int lPage, string lDate) => Entries?.ApplicationPages.ElementAtOrDefault(lPage)?.Add(lDate);

    /// <summary>For what outlives a restart: it registers now, and again whenever a restart has emptied the registries.</summary>
    public static void RegisterForRun(Action register) => Entries?.RegisterForRun(register);

    /// <summary>The game restarts, and what its objects have registered would call the dead.</summary>
    public static void ForgetRegistrations() => Entries?.Restart();

    public static int CustomText(int lIndex, ReadOnlySpan<char> lText) => Instance?.Helpers.SetText(lIndex, lText) ?? NoConsole;

    public static void StartTimer(int lTimerIndex) => Instance?.Helpers.Timers.ElementAtOrDefault(lTimerIndex)?.Start();

    public static void EndTimer(int lTimerIndex) => Instance?.Helpers.Timers.ElementAtOrDefault(lTimerIndex)?.End();

    public static void FPSReset() => Instance?.Helpers.FrameRate.Reset();

    public static void Show() => Instance?.Open(new MenuWindow(Instance));

    public static void ShowFPS()
    {
        if (Instance is { } console)
        {
            console.Helpers.Sections = HelperSections.FrameRate;
            Show();
            console.Open(new HelperWindow(console));
        }
    }

    /// <summary>Decides, once, what becomes of a passive console.</summary>
    public static void State(eBehaviors lState)
    {
        if (Instance is not { m_State: eBehaviors.Passive } console)
        {
            return;
        }

        console.m_State = lState;
        if (lState == eBehaviors.On)
        {
            console.Close();
        }
        else if (lState == eBehaviors.Off)
        {
            console.Logs.Clear();
            console.Helpers.ClearTextsAndTimers();
            RemoveAllFunctions();
            RemoveAllToggles();
        }
    }
}
