/*
 * Plays one course as a tour in which a shrugging cactus and a dash are checked on the way. Along
 * and Play share Tour and differ in the delegate it gets: Along takes pictures, Play does nothing
 * at those moments.
 */
namespace Tests;

public sealed class ProvingAnswersTests() : ProvingTest("answers")
{
    private static SceneObject Cactus => SceneObject.Find("/Level Data/Rows 04/bucket-cactus")!;

    [Journey(EnglishOnly = true)]
    public void Along()
    {
        Player.StartLevel(Course);
        Tour(Picture);
    }

    protected override void Play() => Tour(_ => { });

    /// <summary>
    /// Runs apart from Tour, so the cactus must still have exactly 3 life left whatever the shots
    /// did.
    /// </summary>
    protected override void AssertProved() => Assert.Equal(3, Cactus.GetComponent<EnemyHandler>()!.GetCurrentLife());

    private void Tour(Action<string> see)
    {
        ClipPlayer cactus = Cactus.GetComponentInChildren<ClipPlayer>()!;
        Player.PlayToRow(3);
        Player.Press(Key.Space);
        Player.PlayUntil(() => cactus.IsClipPlaying("Shrug"));
        Assert.True(Cactus.Transform.Find("Shrug")!.GetComponent<AudioSource>()!.IsPlaying);
        Player.Play(0.15f);
        see("it shakes its head");
        Player.Gunner.Shoots = false;
        Player.PlayToRow(8);
        see("balls that lie there");

        Player.PlayToRow(15);
        // The skill must be set before W is pressed, as the dash is asserted at once.
        Hero.SetActivatedSkill(0);
        Player.Press(Key.W);
        Assert.True(Hero.InDash);
        Player.Play(0.5f);
        see("he dashes to the other way");
        Player.PlayUntil(() => !Hero.InDash);
        Assert.InRange(Hero.CurrentPlayerPosition.Y, 5, 12);
        Player.PlayToFinish();
    }
}
