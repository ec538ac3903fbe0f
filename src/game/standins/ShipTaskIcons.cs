namespace Zimbler.Hub;

/// <summary>Stands in for the strip of tasks: only its reasons to hide.</summary>
public static class ShipTaskIcons
{
    public enum VisibilityChanger { HUDInput, HUDFocus, Cutscene, Flow }
}
