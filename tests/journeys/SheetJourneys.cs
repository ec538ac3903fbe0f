/*
 * Shows the interface sprites and the Mossbell scenery as sheets, gathered by folder so that new
 * files join by themselves.
 */
namespace Tests;

public sealed class SheetJourneys : Exhibition
{
    [Journey(Once = true)]
    public void Sprites() => ShowSprites(Below("ui/sprites", ".sprite"));

    [Journey(Once = true)]
    public void MossbellScenery() => ShowModels(Below("themes/mossbell/scenery", ".object"));
}
