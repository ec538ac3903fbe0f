namespace Tests;

public sealed partial class TestPlayer
{
    /// <summary>Watches the summary to its end, chooses if there is a menu, and waits until the level is left.</summary>
    public void LeaveSummary(string button = "Go On")
    {
        InputFeed.PointerUp(Mouse, Input.MousePosition);
        WaitUntil(() => GameController.Instance.state != GameController.State.Outro || CanClick(button), "the summary to end");
        if (GameController.Instance.state == GameController.State.Outro)
        {
            Click(button);
        }

        WaitUntil(() => GameController.Instance.state == GameController.State.MainMenu, "the level to be left");
    }
}
