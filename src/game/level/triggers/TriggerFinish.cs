namespace Zimbler.Level;

/// <summary>Ends a level that has no finish to land on: a ride or an arena.</summary>
public sealed class TriggerFinish : Component
{
    [Callable]
    public void DoTrigger(string lName)
    {
        if (PlayerController.Instance.GameRunning)
        {
            PlayerController.Instance.LevelSummary();
        }
    }
}
