namespace Zimbler.Lifecycle;

// The road out of a level, into the main menu.
public sealed partial class GameController
{
    private readonly List<GameExitDelegate> m_GameExitDelegates = [];
    private Action? m_ExitGameCompleteAction;
    private int m_PendingGameExitDelegates;

    /// <summary>Holds up the exit from a level until it has called <paramref name="onReady"/>.</summary>
    public delegate void GameExitDelegate(Action onReady);

    public void RegisterGameExitDelegate(GameExitDelegate listener) => m_GameExitDelegates.Add(listener);

    public void DeRegisterGameExistDelegate(GameExitDelegate listener) => m_GameExitDelegates.Remove(listener);

    /// <summary>The action runs once the main menu has been entered.</summary>
    public void BeginExitGame(Action? onExitGameReady)
    {
        Arbiscope.Log("[GameController] ExitGame");
        m_ExitGameCompleteAction = onExitGameReady;
        SetState(State.ExitGame);
    }

    /// <summary>Plays the next level of the sector; after the last one, goes back to the ship.</summary>
    public void GoToNextLevel()
    {
        if (CurrentLevelField is { IsLastInSector: false, Next: { } next })
        {
            Track.SetLevelScene(next);
            UI.Instance.PlayGame(Track.Day);
        }
        else
        {
            Hero.ExitFadeCallback(testNextLevel: false);
        }
    }

    private void EnterExitGame()
    {
        AudioControllerNew.Instance.StopMusic();
        World.SkipPicture();
        m_PendingGameExitDelegates = m_GameExitDelegates.Count;
        foreach (GameExitDelegate listener in m_GameExitDelegates.ToArray())
        {
            listener(() => m_PendingGameExitDelegates--);
        }
    }

    private void CompleteExit()
    {
        // Taken first: the action may begin another exit, whose own action must survive.
        (Action? completed, m_ExitGameCompleteAction) = (m_ExitGameCompleteAction, null);
        SetState(State.MainMenu);
        completed?.Invoke();
    }
}
