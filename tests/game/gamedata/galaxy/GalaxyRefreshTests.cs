/*
 * Checks that level nodes look up their record in the current progress, even after a reset has
 * replaced the records or a refresh has replaced the tree.
 */
namespace Tests;

public class GalaxyRefreshTests : WorldTest
{
    private static LevelManager Galaxy => LevelManager.Instance;

    /// <summary>
    /// Looked up anew at each use, so after a refresh this is the new node, while a local variable
    /// still holds the old one.
    /// </summary>
    private static LevelField Regular => Galaxy[0][0][0][0];

    private static LevelField Special => Galaxy.SpecialSystems.First()[0][0][0];

    [Fact]
    public void NodesFollowTheProgressFileThroughAResetAndARefreshOfTheGalaxy()
    {
        Galaxy.InitializeManager();
        var (regular, special) = (Regular, Special);
        regular.PersistentData.RegisterHighScore(1);
        special.PersistentData.RegisterHighScore(2);
        GameProgress.Instance.Reset();
        Assert.Equal((0, 0), (regular.PersistentData.HighScore, special.PersistentData.HighScore));

        // A refresh may end while one of the old tree's levels is being played.
        Galaxy.UpdateLocalData(LocalData.GetLocalStaticData(LevelManager.Collection), Galaxy.InitializeManager);
        // Scores written through the old nodes must show up in the new ones, so both have to lead
        // to the same record.
        regular.PersistentData.RegisterHighScore(3);
        special.PersistentData.RegisterHighScore(4);

        Assert.NotSame(regular, Regular);
        Assert.Equal((3, 4), (Regular.PersistentData.HighScore, Special.PersistentData.HighScore));
    }
}
