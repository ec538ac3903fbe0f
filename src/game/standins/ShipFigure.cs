namespace Zimbler.StandIns;

/// <summary>Stands in for the hero's figure on the plinth: it tries nothing on.</summary>
public static class ShipFigure
{
    public static void SetZimblerToOutfit(this ShipHubController hub, string outfit, bool upgrade)
    {
    }

    public static void PlayZimblerUpgradeEffect(this ShipHubController hub)
    {
    }
}
