/*
 * Plays one level through with a death at row 75, once at his own speed and once with the speed
 * meter kept full. At every change of row, twins about one row ahead of the hero must have an
 * active tread within 3 of them.
 */
namespace Tests;

public sealed class OtherTwinTests : GameTest
{
    private const int RowWhereTheyChangeSides = 75;

    /// <summary>The twin is only a picture. What he seems to land on is laid out by hand.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WheneverTheHeroLandsHisTwinStandsOnSomethingAlsoAfterAFall(bool atTopSpeed)
    {
        Player.StartLevel("solarsystem01-world3-level3");
        int together = 0;
        Track.OnRowChanged += _ =>
        {
            Vector3 hero = Hero.CurrentLanePosition;
            // Allows 3 either way around one row's depth ahead. When no twin is there, nothing is
            // checked.
            foreach (Vector3 twin in Places("/Enemies", "Way").Where(twin => MathF.Abs(twin.Z - hero.Z - RowData.Depth) < 3f))
            {
                Vector3 tread = Places("/Level Data", "Tread").MinBy(tread => Vector3.Distance(tread, twin));
                Assert.True(Vector3.Distance(tread, twin) < 3f, $"When the hero lands at {hero}, his twin is at {twin}, and the nearest tread at {tread}.");
                together++;
            }
        };

        Stepped += () =>
        {
            if (atTopSpeed && Hero.GameRunning)
            {
                Hero.ScoreManager.SetSpeedMeter(Hero.ScoreManager.MaxSpeedMeter);
            }
        };
        Player.PlayToRow(RowWhereTheyChangeSides);
        Player.Die();
        Player.PlayToFinish();

        // Keeps the test from passing for want of twins, as the checks above run just when one is
        // found.
        Assert.InRange(together, 30, 45);
    }

    /// <summary>
    /// An object turns up once for each of its components, hence Distinct. Inactive ones are
    /// fetched as well and dropped by the filter.
    /// </summary>
    private static IEnumerable<Vector3> Places(string root, string name) =>
        SceneObject.Find(root)!.GetInterfacesInChildren<Component>(true).Select(part => part.SceneObject).Distinct()
            .Where(thing => thing.Name == name && thing.ActiveInHierarchy).Select(thing => thing.Transform.Position);
}
