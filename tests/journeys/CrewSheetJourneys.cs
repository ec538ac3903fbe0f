/*
 * Shows the sprites found below the crew portraits folder, once.
 */
namespace Tests;

public sealed class CrewSheetJourneys : Exhibition
{
    [Journey(Once = true)]
    public void Portraits() => ShowSprites(Below("characters/crew/portraits", ".sprite"));
}
