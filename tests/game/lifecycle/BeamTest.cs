namespace Tests;

/// <summary>The way from the ship down to a level.</summary>
public abstract class BeamTest : GameTest
{
    protected static AlignmentPlayer Puppet => ControlAlignmentManager.Instance.GetComponent<AlignmentPlayer>()!;

    protected static float HeroX => Hero.ModelPosition.Position.X;

    /// <summary>Chooses the first level, with a short track in its place.</summary>
    protected void Choose(bool firstTime = false)
    {
        GameProgress.Instance.HasPlayedFirstLevel = !firstTime;
        AddFile($"levels/{FirstLevelScene}.course", "* run\nStartLine\nWide\nFinish\n");
        Track.SetLevelScene(LevelManager.Instance[0][0][0][0]);
        AudioControllerNew.Instance.StopMusic();
    }

    protected void Descend(bool firstTime = false)
    {
        Choose(firstTime);
        UI.Instance.PlayGame(day: true);
        Player.WaitUntil(() => Track.LevelLoaded);
    }

    /// <summary>Holds the pointer down for a while, so far from the beam's middle at the hero's depth.</summary>
    protected void PointAt(float x, float seconds = 0.4f)
    {
        Vector2 pixel = ControlAlignmentManager.Instance.AlignmentCamera.WorldToScreen(Hero.ModelPosition.Position.WithX(x)).AsVector2();
        InputFeed.PointerDown(0, pixel);
        Run(seconds);
        InputFeed.PointerUp(0, pixel);
        Step(2);
    }
}
