namespace Zimbler.Lifecycle;

/// <summary>One button that goes back to the checkpoint. A death pushes it and clears the stack in the same frame.</summary>
public sealed class RestartScreen : UIPanel
{
    [Callable]
    public void ButtonEvent_Backer() => GameController.Instance.ResumeGame();
}
