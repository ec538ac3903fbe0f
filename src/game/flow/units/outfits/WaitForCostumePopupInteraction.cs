/*
 * Hands goOn to the open wardrobe as its interaction callback; with another panel on top, the path
 * goes on at once.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

public sealed class WaitForCostumePopupInteraction : WaitingUnit
{
    protected override void Begin(Action goOn) => With(Panels.TopPanel as CostumeSelectionPopup, goOn, wardrobe => wardrobe.SetInteractionCallback(goOn));
}
