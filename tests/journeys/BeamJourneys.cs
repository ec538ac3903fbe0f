/*
 * Pictures the alignment scene on the way down to a level and up again, and checks what it leaves
 * behind. Each journey boots, starts a descent and waits for a moment worth a picture, steering
 * with PointAt where the hero has to line up. The last journey goes on to the variant without
 * lives.
 */
namespace Tests;

public sealed class BeamJourneys : BeamTest
{
    [Journey]
    public void FirstDescent()
    {
        Player.Boot();
        Descend(firstTime: true);
        Player.Wait(1.1f);
        Picture("off centre");
        // The sign picks the edge on the side where the hero already is, so the picture shows the
        // hero out there and not crossing the middle.
        PointAt(MathF.Sign(HeroX));
        Picture("on the edge");
        PointAt(0f, seconds: 1f);
        Picture("aligned");
        Player.WaitUntil(() => Puppet.State == AlignmentPlayer.eState.Descending);
        Player.Wait(0.55f);
        Picture("dropping");
    }

    [Journey]
    public void WithBoosts()
    {
        Player.Boot();
        BoostBase shield = BoostManager.Instance.GetBoost<Shield>()!;
        shield.UnlockBoost();
        shield.IncreaseBoostQuantity(3);
        Descend();
        Player.Wait(0.7f);
        Picture("choosing");
        Player.Click("Boosts/Shield");
        Player.Wait(0.5f);
        Picture("chosen");
        Assert.Equal(shield.BoostDescription, Player.Read("Boosts/Description"));
        Player.WaitFor<LevelHUD>();
        // One of the three shields went to the hero and two remain in stock.
        Assert.Equal((1, 2), (Hero.ShieldCount, shield.BoostQuantity));
    }

    [Journey(Once = true)]
    public void OtherPlanets()
    {
        Player.Boot();
        Descend();
        Player.Wait(2f);
        PlanetOfLevel planet = ControlAlignmentManager.Instance.GetComponentInChildren<PlanetOfLevel>()!;
        foreach ((string name, LevelField? level) in new[] { ("Cinderglass", LevelManager.Instance[0][1][0][0]), ("Lantern Deep", LevelManager.Instance[0][2][0][0]), ("Drift", null) })
        {
            Game.CurrentLevelField = level;
            // Switching the component off and on makes it choose its planet again for the level
            // just set. A null level must give Drift.
            planet.Enabled = false;
            planet.Enabled = true;
            Assert.Equal(name, planet.GetComponentInChildren<Renderer>()!.SceneObject.Name);
            Picture(name);
        }
    }

    [Journey]
    public void UpAndWithoutLives()
    {
        Player.Boot();
        Descend();
        Player.WaitFor<LevelSummaryPanel>();
        Player.Wait(2.2f);
        Picture("up");
        Player.Kill();
        Player.Boot();
        Choose();
        // Sets the state directly, so no lives have to be used up first.
        UI.Instance.PrepareGame(() => Game.SetState(GameController.State.CalibrationNoLives));
        Player.Wait(6f);
        Picture("no lives");
        Assert.Equal((GameController.State.CalibrationNoLives, true), (Game.state, Track.LevelLoaded));
    }
}
