namespace Tests;

/// <summary>A long straight track in the place of a level that has five beans and someone to rescue.</summary>
public abstract class HudTest : GameTest
{
    protected static Transform Hud => Game.LevelHUD!.Transform;

    protected static void Collect(eCollectableStoreType kind, int count = 1)
    {
        for (int i = 0; i < count; i++)
        {
            Game.Collect(Game.ItemsCollectedInLevel[(int)kind].GetCount(), kind.ToString());
        }
    }

    protected void PlayRescueLevel(EventID eventLevel = EventID.None)
    {
        const string Level = "solarsystem01-world1-level6";
        AddFile($"levels/{Level}.course", $"* run meadows\nStartLine\n{string.Concat(Enumerable.Repeat("Wide\n", 14))}Finish\n");
        Player.Launch(Level);
        Player.WaitUntil(() => Game != null && Game.state == GameController.State.Intro);
        Game.EventLevel = eventLevel;
        Player.WaitUntil(() => Hero.GameRunning);
    }
}
