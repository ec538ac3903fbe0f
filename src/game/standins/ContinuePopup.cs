namespace Zimbler.StandIns;

/// <summary>Stands in for the question after a death: the answer is always to go on.</summary>
public static class ContinuePopup
{
    public static void Show() => GameController.Instance.ResumeGame();
}
