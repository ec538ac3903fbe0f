/*
 * Pictures whole levels from arrival to summary, and the track at regular distances. Both tests
 * let the player run the level and stop at events or rows; HudAndSummary also dies once after the
 * checkpoint to show the fall.
 */
namespace Tests;

public sealed class LevelJourneys : GameTest
{
    [Journey]
    public void HudAndSummary()
    {
        Player.Launch(FirstLevelScene);
        Player.WaitUntil(() => Game != null && Game.state == GameController.State.Intro);
        Player.Wait(1f);
        Picture("arriving");
        Player.PlayUntil(() => Hero.CheckpointActive);
        Player.Play(0.3f);
        Picture("checkpoint");
        Player.Die();
        Player.Wait(0.3f);
        Picture("falling");
        Player.PlayToFinish();
        Player.Wait(1f);
        Picture("finish");
        Player.WaitUntil(() => Player.CanClick("Go On"));
        Player.Wait(0.4f);
        Picture("summary");
    }

    [Journey(EnglishOnly = true)]
    [InlineData(FirstLevelScene)]
    [InlineData("solarsystem01-world1-level1")]
    public void Along(string level)
    {
        Player.StartLevel(level);
        // Aims for rows 1, 11, 21 and so on until the run is over.
        for (int row = 1; Hero.GameRunning; row += 10)
        {
            // The end of the run also stops the wait, since the next row aimed for may lie beyond
            // the finish. The last picture can therefore show the finish.
            Player.PlayUntil(() => Track.RowCurrentIndex >= row || !Hero.GameRunning);
            Player.Play(0.25f);
            Picture($"row {Track.RowCurrentIndex}");
        }
    }
}
