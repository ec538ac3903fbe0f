/*
 * Pictures one frozen moment of a level at high, medium and low quality, then after two steps of
 * screen reduction. With time at zero the scene holds still, so the pictures can be compared.
 */
namespace Tests;

public sealed class QualityJourneys : GameTest
{
    [Journey(Once = true)]
    public void OneLevelAfterTheOther()
    {
        Player.StartLevel(FirstLevelScene);
        Player.PlayToRow(41);
        Player.Play(0.3f);
        Time.Scale = 0;
        foreach (var (level, name) in new[] { (Quality.High, "high"), (Quality.Medium, "medium"), (Quality.Low, "low") })
        {
            Settings.Instance.SetQuality(level);
            Picture(name);
        }

        QzScreenReduction.NextFactor();
        QzScreenReduction.NextFactor();
        Picture("the console asks for a quarter");
    }
}
