namespace Tests;

public sealed class QualityJourneys : GameTest
{
    [Journey(Once = true)]
    public void OneLevelAfterTheOther()
    {
        Player.StartLevel(FirstLevelScene);
        Player.PlayUntil(() => Hero.CheckpointActive);
        Time.Scale = 0;
        foreach (var (level, name) in new[] { (Quality.High, "high"), (Quality.Medium, "medium"), (Quality.Low, "low") })
        {
            Settings.Instance.SetQuality(level);
            Picture(name);
        }
    }
}
