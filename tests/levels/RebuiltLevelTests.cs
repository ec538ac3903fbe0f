using static Zimbler.Player.PlayerController;

namespace Tests;

/// <summary>After a death the level is built anew, and has to show what it showed there before.</summary>
public sealed class RebuiltLevelTests : GameTest
{
    /// <summary>These have sights that a trigger takes away again.</summary>
    [Theory]
    [InlineData("solarsystem01-world1-level6")]
    [InlineData("solarsystem01-world2-level6")]
    [InlineData("solarsystem01-world3-level10")]
    public void APlaceLooksTheSameAfterADeath(string level)
    {
        Player.StartLevel(level);
        bool onCheckpoint = false;
        Hero.CharacterActionCallback += action => onCheckpoint |= action == eAction.Checkpoint;
        while (true)
        {
            Player.PlayUntil(() => onCheckpoint || Hero.PlayerState == eState.Finish);
            if (!onCheckpoint)
            {
                return;
            }

            int row = Track.RowCurrentIndex;
            Player.PlayUntil(() => Track.RowCurrentIndex > row);
            string before = Shown();
            Hero.KillPlayer(ePlayerDeaths.Fall);
            Player.PlayUntil(() => Hero.GameRunning);
            Player.PlayUntil(() => Track.RowCurrentIndex > row);

            Assert.Equal(before, Shown());
            onCheckpoint = false;
        }
    }

    /// <summary>The things ahead that belong to no row, and are switched on and off by triggers alone.</summary>
    private static string Shown() => string.Join('\n',
        from path in new[] { "/Decorations", "/Enemies" }
        from thing in SceneObject.Find(path)?.Transform.Children.ToArray() ?? []
        where thing.SceneObject.ActiveSelf && thing.Position.Z > Hero.CurrentLanePosition.Z
        orderby thing.Name
        select thing.Name);
}
