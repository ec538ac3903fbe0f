namespace Zimbler.StandIns;

/// <summary>Stands in for the outfits of the character manager: the hero has the one that he was built with.</summary>
public static class Outfits
{
    public static string CurrentCostume => "Zimbler";

    public static int CurrentScoreBoost => 1;

    public static void BootCharacter()
    {
    }
}
