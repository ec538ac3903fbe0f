/*
 * Finds the outfit, unlocks it and opens the reward popup, which receives goOn and so decides when
 * the path continues.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Gives an outfit without saving, and shows it.</summary>
public sealed class UnlockCharacter() : WaitingUnit("In", "Out")
{
    public ValueInput<string> Outfit { get; } = new("Outfit", "");

    protected override void Begin(Action goOn) => With(this.Needs(CharacterManager.Instance.GetCharacter(Outfit.Value), "There is no such outfit."), goOn, outfit =>
    {
        // Unlocking comes first, so the popup is set up with an outfit that is already given;
        // saveOnDismiss leaves the saving to the popup.
        outfit.UnlockOutfit();
        Panels.Push<CostumeRewardPopup>()?.Initialise(outfit, isFTUX: true, goOn, saveOnDismiss: true);
    });
}
