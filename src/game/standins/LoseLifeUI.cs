namespace Zimbler.StandIns;

/// <summary>Stands in for the panel that shows a life being lost.</summary>
public static class LoseLifeUI
{
    public static void Show()
    {
    }
}
