namespace Tests;

public sealed class LevelJourneys : GameTest
{
    [Journey]
    public void LoadingScreen()
    {
        Player.Launch();
        Player.WaitUntil(() => InitialLoadingScreen.Instance != null);
        Picture("loading");
    }

    [Journey]
    public void HudAndSummary()
    {
        Player.Launch("solarsystem01-world1-level0");
        Player.WaitUntil(() => Game != null && Game.state == GameController.State.Intro);
        Player.Wait(1f);
        Picture("arriving");
        Player.WaitFor<LevelHUD>();
        Picture("steering hint");
        Player.PlayUntil(() => Hero.CheckpointActive);
        Player.Play(0.3f);
        Picture("checkpoint");
        Player.Die();
        Player.Wait(0.3f);
        Picture("falling");
        Player.PlayToFinish();
        Player.Wait(1f);
        Picture("finish");
        Player.WaitFor<LevelSummaryPanel>();
        Player.Wait(1.2f);
        Picture("summary");
    }

    [Journey(EnglishOnly = true)]
    [InlineData("solarsystem01-world1-level0")]
    [InlineData("solarsystem01-world1-level1")]
    public void Along(string level)
    {
        Player.StartLevel(level);
        for (int row = 1; Hero.GameRunning; row += 10)
        {
            Player.PlayUntil(() => Track.RowCurrentIndex >= row || !Hero.GameRunning);
            Player.Play(0.25f);
            Picture($"row {Track.RowCurrentIndex}");
        }
    }
}
