/*
 * Proves the course of moving platforms by noting every landing during play and judging the notes
 * afterwards. Play must subscribe to the hero's actions before he sets off; it fills m_Landings
 * and m_Bounces, which AssertProved then reads. One more test runs a small course of its own to
 * show that a cracked disc does not carry him.
 */
namespace Tests;

public sealed class ProvingMoversTests() : ProvingTest("movers")
{
    private readonly List<(int Row, Vector3 Hero, Vector3[] Platforms)> m_Landings = [];
    private int m_Bounces;

    [Journey(EnglishOnly = true)]
    public void Along() => PicturesAt(
        (0.4f, "rising"), (2.1f, "fireflies scatter"), (5.5f, "bobbing"), (9.3f, "circling"), (11.3f, "the ring"), (13.6f, "barrels"),
        (16.2f, "the puffer"), (17.4f, "cracks"), (18.5f, "the long leap"));

    [Fact]
    public void TheCrackedDiscIsNoFloor()
    {
        // The breakable disc is in row 2 and the solid one 14 to its side. Nobody steers him
        // there, so he falls while row 1 is still the current one.
        AddFile("levels/cracked.course", "* run\nStartLine\nWide\nBreakable | Wide 14\nFinish");
        StartLevel("cracked");

        RunUntil(() => !Hero.GameRunning);

        Assert.Equal((ePlayerDeaths.Fall, 1), (Hero.DeathType, Track.RowCurrentIndex));
    }

    protected override void Play()
    {
        Hero.CharacterActionCallback += action =>
        {
            m_Bounces += action == PlayerController.eAction.Bounce ? 1 : 0;
            if (action == PlayerController.eAction.Land)
            {
                List<PlatformReference> platforms = Track.RowCurrent!.m_Instance!.GetInterfacesInChildren<PlatformReference>(true).ToList();
                // The positions are taken at the moment of landing, since the platforms move on
                // and would stand elsewhere by the end.
                m_Landings.Add((Track.RowCurrentIndex, Hero.CurrentPlayerPosition, [.. platforms.Select(platform => platform.Transform.Position)]));
            }
        };
        Player.PlayToFinish();
    }

    protected override void AssertProved()
    {
        Assert.Equal(1, m_Bounces);
        // He lands once in each row from 1 to 22, in order, except in rows 17 and 20; landings in
        // row 0 are left out.
        Assert.Equal(Enumerable.Range(1, 22).Except([17, 20]), m_Landings.Select(landing => landing.Row).Where(row => row > 0));
        Assert.All(m_Landings, landing =>
        {
            // Each has come to its row and its row's height just in time.
            Assert.InRange(landing.Platforms[0].Y, -0.2f, 0.2f);
            Assert.InRange(landing.Platforms[0].Z - landing.Row * RowData.Depth, -1.5f, 1.5f);
        });
        // The last argument is a number of decimal places, not a tolerance of 2.
        Assert.All(Scenes.Find(Course)!.Roots.SelectMany(root => root.GetInterfacesInChildren<PlatformMovmentTween>(true)).Where(tween => tween.IsTriggered),
            sunk => Assert.Equal(-16, sunk.Transform.Position.Y, 2));
    }
}
