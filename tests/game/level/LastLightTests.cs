/*
 * Checks two levels of the third world: that the squid stops a player who ceases to fire, and that
 * the lantern lights only the near pads.
 */
using static Zimbler.Player.PlayerController;

namespace Tests;

public sealed class LastLightTests : GameTest
{
    private static LockOnTargeter.LockOn? Lock => Hero.GetComponent<LockOnTargeter>()!.NextToShoot;

    [Theory]
    [InlineData("Crossed Arms", 0)]
    [InlineData("Squid", 0)]
    [InlineData("Squid", 1)]
    [InlineData("Squid", 2)]
    public void TheSquidStopsOneWhoHoldsHisFire(string target, int round)
    {
        Player.StartLevel("solarsystem01-world3-level12");
        float z = float.MinValue;
        for (int met = 0; met <= round; met++)
        {
            // The next match must lie more than 1 further on, so the same target is not met twice.
            // Starting from float.MinValue accepts the first one; round 2 takes the third.
            Player.PlayUntil(() => Lock?.Target is { } locked && locked.Name == target && locked.Transform.Position.Z > z + 1);
            z = Lock!.Target!.Transform.Position.Z;
        }

        Player.Gunner.Shoots = Player.Gunner.UsesSkills = false;
        // Going 5 past the target ends the wait even if nothing stops him.
        Player.PlayUntil(() => !Hero.GameRunning || Hero.CurrentPlayerPosition.Z > z + 5);

        Assert.Equal(eState.Damaged, Hero.PlayerState);
        Assert.InRange(Hero.CurrentPlayerPosition.Z, z - 12, z + 5);
    }

    [Theory]
    [InlineData(10)]
    [InlineData(30)]
    [InlineData(88)]
    public void TheLanternLightsThePadsJustAheadOfHim(int row)
    {
        Player.StartLevel("solarsystem01-world3-level11");

        Player.PlayToRow(row);

        // The next row must glow, while the one four further on must still be dark.
        Assert.True(IsLit(Track.RowNext));
        Assert.False(IsLit(Track.GetNextRow(Track.RowNext, 4)));

        static bool IsLit(RowData row) => row.m_Instance!.Transform.Find("Glow/Aura")!.SceneObject.ActiveInHierarchy;
    }
}
