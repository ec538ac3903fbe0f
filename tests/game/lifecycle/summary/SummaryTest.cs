namespace Tests;

/// <summary>The game with a few hops in place of the levels of the first sector.</summary>
public abstract class SummaryTest : GameTest
{
    protected const string Rich = "Wide coins\nWide bean:0\nCheckpoint\nWide secret:0 coins\nWide bean:1";
    protected const string Bare = "Wide";

    protected static Sector FirstSector => LevelManager.Instance[0][0][0];

    protected static LevelField.LevelUserData Record => Game.CurrentLevelField!.PersistentData;

    protected static UIPanel? Top => UIManager.Instance.TopPanel;

    protected static string SceneOf(int level) => $"solarsystem01-world1-level{level}";

    protected static string[] Sent(string name) =>
        [.. LocalAnalytics.Events.Where(entry => entry.Name == name && entry.Service == KestraneMetrics.CAT_FLURRY)
            .Select(entry => string.Join(' ', entry.Parameters.Select(pair => $"{pair.Key}={pair.Value}")))];

    protected void Lay(string rows, int level = 0) => AddFile($"levels/{SceneOf(level)}.course", $"* run\nStartLine\n{rows}\nFinish");

    /// <summary>Starts the first level, which holds three beans and a secret route, and from then on comes again and again.</summary>
    protected void Start(string rows)
    {
        Lay(rows);
        Player.StartLevel(FirstLevelScene);
        typeof(LevelMeta).GetProperty(nameof(LevelMeta.ZimbleBeanInLevel))!.SetValue(Track.CurrentLevelMeta, 3);
        typeof(LevelMeta).GetProperty(nameof(LevelMeta.SecretRoutesInLevel))!.SetValue(Track.CurrentLevelMeta, 1);
    }

    /// <summary>Plays up to the moment at which the first page comes in.</summary>
    protected void PlayToSummary()
    {
        Player.WaitUntil(() => Game.state == GameController.State.LevelGameplay);
        Player.PlayToFinish();
        InputFeed.PointerUp(Input.MousePointer, Input.MousePosition);
        Player.WaitUntil(() => Top is LevelSummaryPanel && !UIManager.Instance.IsFading);
        Player.Wait(0.55f);
    }

    protected void WaitForMenu()
    {
        Player.WaitUntil(() => Player.CanClick("Go On"));
        Player.Wait(0.4f);
    }
}
