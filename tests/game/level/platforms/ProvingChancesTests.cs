/*
 * Proves the course whose stretches are drawn by chance. Drawn names the stretch that the first
 * template reference has put below itself, which lets a test compare draws. A draw must last
 * through a death within one visit, while a new visit may bring another.
 */
namespace Tests;

public sealed class ProvingChancesTests() : ProvingTest("chances")
{
    private static string Drawn => SceneObject.FindFirst<TemplateReference>()!.Transform.GetChild(0).Name;

    [Journey(EnglishOnly = true)]
    public void Along() => PicturesAt((2.5f, "a stretch drawn by chance"), (5.5f, "one for the day, mirrored"), (7.5f, "a lost parcel"), (8.5f, "it drifts with its lamp"), (10.6f, "a winding line"));

    [Fact]
    public void AFallMeetsTheSameStretchAndAnotherVisitMayNot()
    {
        HashSet<string> met = [];
        // The visits end as soon as both stretches have been met. With even odds, twelve visits
        // miss one of them once in 2048 runs.
        for (int visit = 0; visit < 12 && met.Count < 2; visit++)
        {
            Player.StartLevel(Course);
            string drawn = Drawn;
            met.Add(drawn);
            Player.PlayToRow(2);
            Player.Die();
            Player.PlayUntil(() => Hero.GameRunning);
            // The restart after the death must show the stretch that was drawn when the level
            // started.
            Assert.Equal(drawn, Drawn);
            Player.Kill();
        }

        Assert.Equal(2, met.Count);
    }

    protected override void AssertProved()
    {
        List<PlatformPickup> parcels = [];
        // The search takes in inactive objects and adds to the list for each root, so parcels
        // already switched off are counted too.
        Scenes.Find(Course)!.Roots.ToList().ForEach(root => root.GetComponentsInChildren(parcels, includeInactive: true, append: true));
        Assert.Equal([false, false], parcels.Select(parcel => parcel.m_Pickup!.ActiveSelf));
    }
}
