/*
 * Holds the entries of the User tab and the text of the application pages. Restart empties them
 * all and then runs the remembered registrations, so entries made through RegisterForRun return
 * and the rest are dropped.
 */
namespace Zimbler.DevTools;

/// <summary>What the game has put on the User tab and on the pages of the Application window.</summary>
public sealed class Registrations
{
    private int m_StoreKey = 1_000_000;
    private Action? m_ForRun;

    public Registry<CustomFunction> Functions { get; } = new();

    public Registry<CustomToggles> Toggles { get; } = new();

    public Registry<CustomVariables> Variables { get; } = new();

    public IReadOnlyList<List<string>> ApplicationPages { get; } = [[], [], []];

    /// <summary>
    /// New ids count up from 1,000,000 and Restart does not reset them; any other id is passed
    /// through.
    /// </summary>
    public int IdFor(int asked) => asked == Arbiscope.NewID ? m_StoreKey++ : asked;

    public void RegisterForRun(Action register)
    {
        // Remembered for each restart and also run at once, so the entries exist in the current
        // run too.
        m_ForRun += register;
        register();
    }

    public void Restart()
    {
        Functions.Clear();
        Toggles.Clear();
        Variables.Clear();
        foreach (List<string> page in ApplicationPages)
        {
            page.Clear();
        }

        m_ForRun?.Invoke();
    }
}
