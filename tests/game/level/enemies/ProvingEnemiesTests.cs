/*
 * Proves a course of enemies from both sides: a run without shots must leave them standing, and a
 * run with shots must fell the kinds the enum lists. Both read Enemies, which is looked up anew at
 * each use.
 */
namespace Tests;

public sealed class ProvingEnemiesTests() : ProvingTest("enemies")
{
    /// <summary>
    /// Passing true includes inactive objects, without which felled enemies would drop out of the
    /// checks.
    /// </summary>
    private IEnumerable<EnemyHandler> Enemies => Scenes.Find(Course)!.Roots.SelectMany(root => root.GetInterfacesInChildren<EnemyHandler>(true));

    [Journey(EnglishOnly = true)]
    public void RoundThemWithoutAShot()
    {
        Player.Gunner.Shoots = Player.Gunner.UsesSkills = false;
        PicturesAt(
            (2.3f, "bats"), (4.6f, "bat"), (7.1f, "red ball"), (10.2f, "cactus"), (12.2f, "earthworm"), (15.2f, "hole monster"), (17.2f, "spider"),
            (19.2f, "biclops"), (21.6f, "sucker mine"), (23.3f, "cyclops"), (24.4f, "balls set down"), (26.8f, "ufo"));
        Player.PlayToFinish();
        Assert.All(Enemies, enemy => Assert.True(enemy.GetObject!.ActiveSelf));
    }

    [Journey(Once = true)]
    public void Popping()
    {
        Player.StartLevel(Course);
        Player.PlayUntil(() => Hero.ScoreManager.LevelScore > 0);
        Player.Play(0.15f);
        Picture("pop");
        Player.Play(0.3f);
        Picture("confetti");
    }

    /// <summary>
    /// The first enum value is skipped. GetValues comes sorted by value, so the distinct felled
    /// types are ordered likewise before comparing.
    /// </summary>
    protected override void AssertProved() =>
        Assert.Equal(
            Enum.GetValues<EnemyHandler.eEnemyType>()[1..],
            Enemies.Where(enemy => !enemy.GetObject!.ActiveSelf).Select(enemy => enemy.EnemyType).Distinct().Order());
}
