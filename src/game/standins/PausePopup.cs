namespace Zimbler.StandIns;

/// <summary>Stands in for the pause popup: it never opens.</summary>
public static class PausePopup
{
    public static void Open()
    {
    }
}
