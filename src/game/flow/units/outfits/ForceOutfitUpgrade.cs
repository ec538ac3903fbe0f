using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>In the open wardrobe, allows nothing but a level-up, and the path ends. Anywhere else it just goes on.</summary>
public sealed class ForceOutfitUpgrade : WaitingUnit
{
    protected override void Begin(Action goOn) => With(Panels.TopPanel as CostumeSelectionPopup, goOn, wardrobe => wardrobe.ForceOutfitUpgrade());
}
