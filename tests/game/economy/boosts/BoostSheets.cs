/*
 * Displays the boost sprites and models for review by eye, one journey for each folder.
 */
namespace Tests;

public sealed class BoostSheets : Exhibition
{
    [Journey(Once = true)]
    public void Sprites() => ShowSprites(Below("ui/sprites/boosts", ".sprite"));

    [Journey(Once = true)]
    public void Models() => ShowModels(Below("boosts/models", ".object"));
}
