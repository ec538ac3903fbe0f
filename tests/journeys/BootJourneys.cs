namespace Tests;

public sealed class BootJourneys : GameTest
{
    [Journey]
    public void IntoTheFirstLevel()
    {
        Player.Launch();
        Player.WaitUntil(() => InitialLoadingScreen.Instance != null && Game != null);
        Picture("loading screen");
        Player.WaitUntil(() => Player.CanClick("Play"));
        Player.Wait(1f);
        Picture("title");
        Player.Click("Play");
        Player.WaitUntil(() => Game.state == GameController.State.Intro);
        Player.Wait(1f);
        Picture("arrived");
    }
}
