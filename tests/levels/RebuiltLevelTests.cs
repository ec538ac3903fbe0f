using static Zimbler.Player.PlayerController;

namespace Tests;

/// <summary>After a death the level is built anew, and has to show what it showed there before.</summary>
public sealed class RebuiltLevelTests : GameTest
{
    [Theory]
    [InlineData("solarsystem01-world2-level6")]
    [InlineData("solarsystem01-world3-level10")]
    [InlineData("solarsystem01-world1-level11")]
    public void APlaceLooksTheSameAfterADeath(string level)
    {
        Player.StartLevel(level);
        while (Hero.PlayerState != eState.Finish)
        {
            int checkpoints = 0;
            Hero.CharacterActionCallback += action => checkpoints += action == eAction.Checkpoint ? 1 : 0;
            Player.PlayUntil(() => checkpoints > 0 || Hero.PlayerState == eState.Finish);
            if (Hero.PlayerState == eState.Finish)
            {
                break;
            }

            int row = Track.RowCurrentIndex;
            Player.PlayUntil(() => Track.RowCurrentIndex > row);
            string before = Shown();
            Hero.KillPlayer(ePlayerDeaths.Fall);
            Player.PlayUntil(() => Hero.GameRunning);
            Player.PlayUntil(() => Track.RowCurrentIndex > row);

            Assert.Equal(before, Shown());
        }
    }

    /// <summary>What belongs to no row, and is switched on and off by triggers alone.</summary>
    private static string Shown() => string.Join('\n', new[] { "/Decorations", "/Enemies" }.Select(SceneObject.Find).OfType<SceneObject>()
        .SelectMany(root => root.Transform.Children.ToArray()).Where(thing => thing.SceneObject.ActiveSelf).Select(thing => $"{thing.Name} {thing.Position.X:0}").Order());
}
