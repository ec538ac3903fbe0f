/*
 * Switches to the named outfit and, if asked, saves the game before the path goes on.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

public sealed class SetCharacter() : WaitingUnit("In", "Out")
{
    public ValueInput<string> Outfit { get; } = new("Outfit", "");

    public ValueInput<bool> SaveAfterChange { get; } = new("Save After Change");

    protected override void Begin(Action goOn)
    {
        CharacterManager.Instance.SetCharacter(Outfit.Value);
        // Without saving, With gets null and goes on at once. Otherwise goOn waits for the
        // callback of Save, whose result is ignored.
        With(SaveAfterChange.Value ? KestraneSaveFile.Instance : null, goOn, file => file.Save(false, _ => goOn()));
    }
}
