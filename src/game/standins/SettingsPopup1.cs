namespace Zimbler.StandIns;

/// <summary>Stands in for the settings: they do not open.</summary>
public static class SettingsPopup1
{
    public static void Open()
    {
    }
}
