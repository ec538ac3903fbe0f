/*
 * Plays the course "runaways", in which a hare waits at row 8 and ends its chase at row 13, and
 * two star collections have to be completed with no speck left in the hero's count.
 */
namespace Tests;

public sealed class ProvingRunawaysTests() : ProvingTest("runaways")
{
    [Journey(EnglishOnly = true)]
    public void Along() => PicturesAt((5.5f, "it waits for the button"), (7.5f, "it goes on"), (12.5f, "it stops here"), (18.5f, "a bean keeps its distance"), (23.5f, "a ring bolts"));

    protected override void Play()
    {
        ChaseHandler hare = SceneObject.Find("/Enemies/Hare")!.GetComponent<ChaseHandler>()!;
        Player.PlayUntil(() => hare.State == ChaseHandler.eChaseState.Wait && hare.Transform.Position.Z == 8 * RowData.Depth);
        // A tenth of a second later it must still be waiting, so arriving alone does not release
        // it.
        Player.Play(0.1f);
        Assert.Equal(ChaseHandler.eChaseState.Wait, hare.State);
        Player.PlayToFinish();
        Assert.Equal((ChaseHandler.eChaseState.Complete, 13 * RowData.Depth), (hare.State, hare.Transform.Position.Z));
    }

    protected override void AssertProved()
    {
        List<StarChaseCollection> runaways = [];
        SceneObject.Find("/Enemies")!.GetComponentsInChildren(runaways, includeInactive: true);
        // The count comes first because Assert.All passes on an empty list. Inactive objects are
        // searched too, so a runaway that is switched off still counts.
        Assert.Equal(2, runaways.Count);
        Assert.All(runaways, runaway => Assert.Equal(StarChaseCollection.eStarChaseState.Complete, runaway.State));
        Assert.Equal(0, Hero.StarSpecks);
    }
}
