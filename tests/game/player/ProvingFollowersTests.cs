/*
 * Plays the proving course for things that follow others: a fledgling behind the hero, a sheep
 * under a bird and a lamp on a raft. Play measures distances at chosen rows and then runs to the
 * finish, and AssertProved looks at the scene after that.
 */
namespace Tests;

public sealed class ProvingFollowersTests() : ProvingTest("followers")
{
    [Journey(EnglishOnly = true)]
    public void Along() => PicturesAt((1.5f, "a fledgling follows"), (4.6f, "a bird carries a sheep"), (8, "a lamp goes with its raft"));

    protected override void Play()
    {
        Transform fledgling = SceneObject.Find("/Fledgling")!.Transform, bird = SceneObject.Find("/Enemies/Flier/Bird")!.Transform;
        Transform sheep = SceneObject.FindFirst<FollowSceneObject>()!.Transform;
        Player.PlayToRow(5);
        // Limits on both sides: close enough to be following, but not inside the hero.
        Assert.InRange(Vector3.Distance(fledgling.Position, Hero.ModelPosition.Position), 2, 4.5f);
        Assert.InRange(Vector3.Distance(sheep.Position, bird.Position), 1, 6);

        SceneObject lamp = SceneObject.FindFirst<FollowReference>()!.SceneObject;
        // The sideways offset is measured while the raft is still ahead, and again at row 8. A
        // lamp that stood still while the raft moved would change it by more than the 0.3 allowed.
        float aside = lamp.Transform.Position.X - SceneObject.Find("/Level Data/Rows 08/Normal")!.Transform.Position.X;
        Player.PlayToRow(8);
        Assert.Equal(aside, lamp.Transform.Position.X - SceneObject.Find("/Level Data/Rows 08/Normal")!.Transform.Position.X, 0.3f);
        Player.PlayToFinish();
    }

    /// <summary>The fledgling is out of the way of the last picture.</summary>
    protected override void AssertProved()
    {
        // Gives the fledgling half a second after the finish to put its side view away.
        Player.Wait(0.5f);
        Assert.False(SceneObject.Find("/Fledgling")!.Transform.Find("Side")!.SceneObject.ActiveSelf);
    }
}
