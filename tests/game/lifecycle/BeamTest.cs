namespace Tests;

/// <summary>The way from the ship down to a level.</summary>
public abstract class BeamTest : GameTest
{
    protected static AlignmentPlayer Puppet => ControlAlignmentManager.Instance.GetComponent<AlignmentPlayer>()!;

    protected static float HeroX => Hero.ModelPosition.Position.X;

    /// <summary>Chooses the first level of a planet, with a short track in its place.</summary>
    protected void Choose(int planet = 0)
    {
        string scene = $"solarsystem01-world{planet + 1}-level0";
        AddFile($"levels/{scene}.course", "* run\nStartLine\nWide\nFinish\n");
        Track.SetLevelScene(LevelManager.Instance[0][planet][0][0]);
    }

    protected void Descend(int planet = 0)
    {
        Choose(planet);
        UI.Instance.PlayGame(day: true);
        Player.WaitUntil(() => Track.LevelLoaded);
    }

    /// <summary>Holds the pointer down so far from the beam's middle, at the hero's depth.</summary>
    protected static void PointAt(float x)
    {
        Vector2 pixel = ControlAlignmentManager.Instance.AlignmentCamera.WorldToScreen(Hero.ModelPosition.Position.WithX(x)).AsVector2();
        InputFeed.PointerDown(0, pixel);
    }
}
