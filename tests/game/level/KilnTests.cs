/*
 * Lets the gunner shoot up to a given row, then holds his fire and checks that the player is
 * damaged at the expected row or the one after.
 */
using static Zimbler.Player.PlayerController;

namespace Tests;

public sealed class KilnTests : GameTest
{
    [Theory]
    [InlineData(0, 11)]
    [InlineData(20, 25)]
    public void WithoutAShotThereIsNoWayOverABubbleOrPastTheGob(int lastShotAt, int lastRow)
    {
        Player.StartLevel("solarsystem01-world2-level12");
        Player.PlayToRow(lastShotAt);
        Player.Gunner.Shoots = Player.Gunner.UsesSkills = false;

        Player.PlayUntil(() => Hero.PlayerState == eState.Damaged);

        Assert.InRange(Track.RowCurrentIndex, lastRow, lastRow + 1);
    }
}
