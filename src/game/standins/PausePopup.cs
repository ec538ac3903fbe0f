namespace Zimbler.StandIns;

/// <summary>Stands in for the pause popup: it never opens.</summary>
public static class PausePopup
{
    public static bool IsDisplayed => false;

    public static void Show()
    {
    }
}
