/*
 * Shows a letter with the given lines, and goes on when the popup calls back.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

public sealed class ShowValentinesLetter : WaitingUnit
{
    public ValueInput<string[]?> Dialogue { get; } = new("Dialogue");

    protected override void Begin(Action goOn)
    {
        string[]? lines = Dialogue.Value;
        // Missing lines only cause a warning: the popup still opens, with an empty array, and
        // still gets the continuation.
        if (lines == null)
        {
            Logger.Warning("No dialogue for valentines popup!");
        }

        Panels.Push<ValentinesLetterPopup>()?.InitialSetup(lines ?? [], goOn);
    }
}
